#include "engine/assets/Loader.h"

#include <utility>
#include <vector>

extern "C" {
// In Files.js. Starts to fetch the file if it is not here.
bool FileIsHere(const char* path);
// In Pictures.js. Does a frame's share.
void PicturesCopy();
}

namespace engine {

// What is waiting for its file, which the browser fetches.
struct Loader::Background {
    struct Waiting {
        const AssetInfo& Info;
        AssetReader Reader;
        std::promise<std::unique_ptr<Asset>> Result;
    };

    std::vector<Waiting> All;
};

Loader::Loader() : Work(std::make_unique<Background>()) {}

Loader::~Loader() = default;

std::future<std::unique_ptr<Asset>> Loader::Load(const AssetInfo& info, AssetReader reader) {
    FileIsHere(info.File.c_str());
    return Work->All.emplace_back(info, reader).Result.get_future();
}

void Loader::Poll() {
    PicturesCopy();
    std::vector<Background::Waiting> waiting = std::exchange(Work->All, {});
    for (Background::Waiting& load : waiting) {
        if (!FileIsHere(load.Info.File.c_str())) {
            Work->All.push_back(std::move(load));
            continue;
        }
        try {
            load.Result.set_value(load.Reader(load.Info));
        } catch (const std::exception&) {
            load.Result.set_exception(std::current_exception());
        }
    }
}

}  // namespace engine
