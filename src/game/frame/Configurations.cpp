/*
 * Settles the ID that stands for this device and compares versions. The ID is taken from memory,
 * then from the preferences, then from the operating system, and is made up at random only when
 * the system has none. A newly found ID is stored at once, so that later starts read the same one.
 */
#include "game/frame/Configurations.h"

#include <ranges>
#include <vector>

#include "engine/os/OperatingSystem.h"
#include "engine/os/Preferences.h"
#include "engine/os/SecureRandom.h"
#include "game/frame/Game.h"
#include "rules/Json.h"
#include "strings/PlayerPreferences.h"

namespace game::Configurations {
namespace {

constexpr uint32_t SHORTEST_DEVICE_ID = 32;
constexpr uint32_t LONGEST_DEVICE_ID = 39;

std::string RandomDeviceID() {
    constexpr std::string_view DIGITS = "0123456789";
    constexpr std::string_view LETTERS = "ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    // The + 1 lets the longest length occur: 39 - 32 + 1 makes eight lengths, from 32 to 39.
    std::string id(SHORTEST_DEVICE_ID + SecureRandom::Below(LONGEST_DEVICE_ID - SHORTEST_DEVICE_ID + 1), ' ');
    for (char& character : id) {
        // Choosing the alphabet first makes digits as frequent as letters, instead of 10 in 36.
        const std::string_view alphabet = SecureRandom::Below(2) == 0 ? DIGITS : LETTERS;
        character = alphabet[SecureRandom::Below(alphabet.size())];
    }
    return id;
}

std::vector<int> NumbersOf(std::string_view version) {
    std::vector<int> numbers;
    for (const auto part : version | std::views::split('.')) {
        // A part that is not a number counts as 0.
        numbers.push_back(FromText<int>({part.begin(), part.end()}).value_or(0));
    }
    return numbers;
}

}  // namespace

void SetDeviceID() {
    if (DeviceID.empty()) DeviceID = Preferences::Get().GetString(PlayerPreferences::DeviceID);
    if (!DeviceID.empty()) return;

    const std::string_view systemID = OperatingSystem::Get().GetDeviceID();
    DeviceID = systemID == OperatingSystem::NO_DEVICE_ID ? RandomDeviceID() : std::string(systemID);
    Preferences::Get().SetString(PlayerPreferences::DeviceID, DeviceID);
}

bool VersionCheck(std::string_view minVersion) {
    // Vectors compare part by part as numbers: 0.7.5 falls short of 0.10.0 because 7 is less than
    // 10, although as text it would sort higher.
    return NumbersOf(Version) >= NumbersOf(minVersion);
}

}  // namespace game::Configurations
