#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <optional>
#include <string>

// What a player wears and carries. The position of a slot in SLOTS is its category number.
namespace rules {

// The instance id of the owned item in a slot, if there is one.
using EquipmentSlot = std::optional<std::string>;

struct CurrentWeapons_Json {
    EquipmentSlot Primary;
    EquipmentSlot Secondary;
    EquipmentSlot Melee;

    static constexpr std::array SLOTS{&CurrentWeapons_Json::Primary, &CurrentWeapons_Json::Secondary,
                                      &CurrentWeapons_Json::Melee};
};
BOOST_DESCRIBE_STRUCT(CurrentWeapons_Json, (), (Primary, Secondary, Melee))

struct CurrentGear_Json {
    EquipmentSlot FaceArmor;
    EquipmentSlot Vest;
    EquipmentSlot ArmProtector;
    EquipmentSlot ForearmProtector;
    EquipmentSlot ThighProtector;
    EquipmentSlot LegProtector;

    static constexpr std::array SLOTS{&CurrentGear_Json::FaceArmor,      &CurrentGear_Json::Vest,
                                      &CurrentGear_Json::ArmProtector,   &CurrentGear_Json::ForearmProtector,
                                      &CurrentGear_Json::ThighProtector, &CurrentGear_Json::LegProtector};
};
BOOST_DESCRIBE_STRUCT(CurrentGear_Json, (),
                      (FaceArmor, Vest, ArmProtector, ForearmProtector, ThighProtector, LegProtector))

struct CurrentClothes_Json {
    EquipmentSlot Eyewear;
    EquipmentSlot TopClothes;
    EquipmentSlot BottomClothes;
    EquipmentSlot Dress;
    EquipmentSlot SpecialClothes;

    static constexpr std::array SLOTS{&CurrentClothes_Json::Eyewear, &CurrentClothes_Json::TopClothes,
                                      &CurrentClothes_Json::BottomClothes, &CurrentClothes_Json::Dress,
                                      &CurrentClothes_Json::SpecialClothes};

    // A special outfit replaces a dress, and either replaces the top and the bottom.
    void TakeOffCovered() {
        if (SpecialClothes) Dress.reset();
        if (SpecialClothes || Dress) TopClothes = BottomClothes = std::nullopt;
    }
};
BOOST_DESCRIBE_STRUCT(CurrentClothes_Json, (), (Eyewear, TopClothes, BottomClothes, Dress, SpecialClothes))

// The slot of a category number, or null when there is no such category.
template <class Equipment>
auto* FindSlot(Equipment& equipment, int category) {
    const bool bExists = category >= 0 && category < std::ssize(Equipment::SLOTS);
    return bExists ? &(equipment.*Equipment::SLOTS[category]) : nullptr;
}

}  // namespace rules
