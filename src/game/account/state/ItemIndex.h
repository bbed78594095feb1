#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace game {

template <class T>
using ByID = std::map<std::string, T, std::less<>>;

// The entry under `id`, or null.
template <class Map>
auto* FindByID(Map& map, std::string_view id) {
    const auto entry = map.find(id);
    return entry == map.end() ? nullptr : &entry->second;
}

// The owned instances of one catalog item, oldest first.
struct MyItem {
    int Count() const { return static_cast<int>(Instances.size()); }

    std::vector<std::string> Instances;
};

// From catalog item ids to their owned instances. An item of which none is owned has no entry.
struct ItemIndex : ByID<MyItem> {
    void AddNew(const std::string& itemID, const std::string& instanceID) {
        (*this)[itemID].Instances.push_back(instanceID);
    }

    void Remove(const std::string& itemID, const std::string& instanceID) {
        MyItem* item = FindByID(*this, itemID);
        if (item && std::erase(item->Instances, instanceID) > 0 && item->Instances.empty()) erase(itemID);
    }

    int CountOf(std::string_view itemID) const {
        const MyItem* item = FindByID(*this, itemID);
        return item ? item->Count() : 0;
    }
};

}  // namespace game
