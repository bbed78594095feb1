/*
 * Owns the services that deal with the machine and drives them once a frame. Disk, keyring and
 * session each have a queue, so a keyring prompt left unanswered does not hold up the others.
 */
#include "engine/os/OperatingSystem.h"

#include <algorithm>
#include <string>
#include <utility>

namespace engine {
namespace {

// How long quitting waits for the keyring and the session's other services.
constexpr std::chrono::seconds PATIENCE{2};

std::filesystem::path FileIn(const std::filesystem::path& folder, std::string_view name) {
    // An empty folder yields an empty path, not a bare file name that would land in the working
    // directory.
    return folder.empty() ? folder : folder / name;
}

bool IsWebAddress(std::string_view address) {
    // Refuses spaces, control characters and anything outside ASCII. The scheme must be in lower
    // case.
    const bool bIsPrintable = std::ranges::all_of(address, [](char c) { return c > ' ' && c <= '~'; });
    return bIsPrintable && (address.starts_with("https://") || address.starts_with("http://"));
}

}  // namespace

OperatingSystem::OperatingSystem(Host host)
    : Machine(std::move(host)),
      Stored({FileIn(Machine.DataFolder, "preferences"), DiskQueue}),
      Secrets(*Machine.Session, KeyringQueue),
      Reminders({FileIn(Machine.DataFolder, "notifications"), DiskQueue}, *Machine.Session, SessionQueue) {}

OperatingSystem::~OperatingSystem() {
    // Saving may post a last reminder request, so it precedes the waiting.
    SaveChanges();
    // Each queue gets up to 2 seconds, 4 in all. If the keyring runs out of time, the session's
    // queue is not waited for.
    if (!KeyringQueue.WaitUntilIdle(PATIENCE) || !SessionQueue.WaitUntilIdle(PATIENCE)) Machine.Session->GiveUp();
}

bool OperatingSystem::OpenLink(std::string_view address) {
    if (!IsWebAddress(address)) return false;
    // The task holds its own share of the session. True means only that the request was posted.
    SessionQueue.Post(std::bind_front(&Desktop::Browse, Machine.Session, std::string(address)));
    return true;
}

void OperatingSystem::Step(DateTime now) {
    DiskQueue.Poll();
    KeyringQueue.Poll();
    // Stepping before saving lets the removal of due reminders be stored in the same frame.
    Reminders.Step(now);
    SaveChanges();
}

void OperatingSystem::SaveChanges() {
    Stored.SaveChanges();
    Reminders.SaveChanges();
}

}  // namespace engine
