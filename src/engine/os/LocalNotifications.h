#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/core/Service.h"
#include "engine/core/Time.h"
#include "engine/os/Desktop.h"
#include "engine/os/RecordFile.h"
#include "engine/os/WorkQueue.h"

namespace engine {

// A class of notifications that are all announced alike.
struct NotificationChannel {
    std::string ID;
    std::string Name;
    std::string Description;
    EImportance Importance = EImportance::Low;
};

// A message to show at a set time.
struct LocalNotification {
    int ID = 0;
    std::string ChannelID;
    std::string Title;
    std::string Text;
    DateTime FireTime;
    std::string Group;    // Those of one group that are due together are shown as one.
    std::string SortKey;  // Orders those that are due together.
};

// Shows notifications when their time comes. The schedule outlives the run, and while the program is closed the session
// sees to it, if it can. So whatever is already due at the first step is dropped.
class LocalNotifications : public Service<LocalNotifications> {
public:
    LocalNotifications(RecordFile file, Desktop& desktop, WorkQueue& queue);

    void RegisterChannel(const NotificationChannel& channel);

    // Replaces the pending notification that has the same id.
    void Schedule(const LocalNotification& notification);
    void Cancel(int id);
    void CancelAll();

    const std::map<int, LocalNotification>& GetPending() const { return Pending; }

    void Step(DateTime now);
    void SaveChanges();

private:
    void KeepReminding();
    void Show(std::vector<LocalNotification> due);
    bool Read(const RecordFile::Record& record);

    RecordFile File;
    Desktop& Session;
    WorkQueue& Queue;
    std::map<std::string, NotificationChannel> Channels;
    std::map<int, LocalNotification> Pending;
    bool bIsRunning = false;
    bool bIsChanged = false;
};

}  // namespace engine
