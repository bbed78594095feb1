#pragma once

#include <filesystem>
#include <string>
#include <string_view>

typedef struct _GDBusConnection GDBusConnection;

namespace engine {

// Shows a profile's notifications while the program is closed. It is a second process of the program, which the session
// also starts at the next login, and it ends when no notification is left.
//
// Whichever of the two owns a certain name on the session's bus is in charge. The program takes it at once. The
// stand-in queues for it, and so gets it when the program is gone, even if that crashed.
class StandIn {
public:
    // Followed by the data folder, this has to make the program do nothing but `Work`.
    static constexpr const char* OPTION = "--remind";

    StandIn(std::string_view application, const std::filesystem::path& dataFolder);

    // From the program: takes over from an earlier stand-in, and has a new one wait. Once is enough.
    void Employ(GDBusConnection* bus) const;

    // The stand-in's whole life.
    void Work() const;

private:
    void SetStartsAtLogin(bool bStarts) const;

    std::string Application;
    std::string DataFolder;
    std::string BusName;
};

}  // namespace engine
