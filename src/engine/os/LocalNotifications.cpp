/*
 * Keeps a schedule of notifications, shows those that come due and stores the rest. Schedule and
 * Cancel only alter Pending and mark it changed. Step takes out what is due and posts it to the
 * session's queue, and SaveChanges writes the schedule if it was marked.
 */
#include "engine/os/LocalNotifications.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "engine/core/Parse.h"

namespace engine {
namespace {

// The order of the fields in a stored record, which SaveChanges must write in the same order.
// IMPORTANCE, 7, is also the length of a record without that last field.
enum EField { ID, CHANNEL, TITLE, TEXT, FIRE_TIME, GROUP, SORT_KEY, IMPORTANCE, FIELD_COUNT };

constexpr const char* HIGH = "high";

// The first of each group takes in the texts of the others.
std::vector<LocalNotification> MergeGroups(const std::vector<LocalNotification>& notifications) {
    std::vector<LocalNotification> merged;
    for (const LocalNotification& notification : notifications) {
        const auto first = std::ranges::find(merged, notification.Group, &LocalNotification::Group);
        // Notifications without a group stay separate. Groups a, b, a with texts x, y, z become
        // two: a with x and z on two lines, and b with y. The first keeps its own title and
        // channel.
        if (notification.Group.empty() || first == merged.end()) {
            merged.push_back(notification);
        } else {
            first->Text += '\n' + notification.Text;
        }
    }
    return merged;
}

}  // namespace

LocalNotifications::LocalNotifications(RecordFile file, Desktop& desktop, WorkQueue& queue)
    : File(std::move(file)), Session(desktop), Queue(queue) {
    // One bad record fails the load, and then the records read before it are discarded too.
    if (!File.Load(std::bind_front(&LocalNotifications::Read, this))) Pending.clear();
    KeepReminding();
}

void LocalNotifications::RegisterChannel(const NotificationChannel& channel) {
    Channels[channel.ID] = channel;
}

void LocalNotifications::Schedule(const LocalNotification& notification) {
    Pending[notification.ID] = notification;
    bIsChanged = true;
}

void LocalNotifications::Cancel(int id) {
    // Cancelling an unknown id leaves the flag alone, so it causes no write.
    bIsChanged |= Pending.erase(id) > 0;
}

void LocalNotifications::CancelAll() {
    Pending.clear();
    bIsChanged = true;
}

void LocalNotifications::Step(DateTime now) {
    // Due entries are copied out first, because Cancel erases from Pending and would invalidate
    // the loop's iterator.
    std::vector<LocalNotification> due;
    for (const auto& [id, notification] : Pending) {
        if (notification.FireTime <= now) due.push_back(notification);
    }
    for (const LocalNotification& notification : due) Cancel(notification.ID);

    // The exchange yields false on the first step only, so what was due by then is removed from
    // the schedule without being shown.
    if (std::exchange(bIsRunning, true)) Show(std::move(due));
}

void LocalNotifications::Show(std::vector<LocalNotification> due) {
    // Sorting comes before merging, so that a group takes its title from the lowest key and joins
    // its texts in key order. Equal keys stay in order of id, as Pending is a map.
    std::ranges::stable_sort(due, {}, &LocalNotification::SortKey);
    for (const LocalNotification& notification : MergeGroups(due)) {
        // A channel that was never registered is created here with its default, low importance.
        Queue.Post(std::bind_front(&Desktop::Notify, &Session, notification.Title, notification.Text,
                                   Channels[notification.ChannelID].Importance));
    }
}

void LocalNotifications::SaveChanges() {
    if (!std::exchange(bIsChanged, false)) return;
    std::vector<RecordFile::Record> records;
    for (const auto& [id, pending] : Pending) {
        records.push_back({std::to_string(id), pending.ChannelID, pending.Title, pending.Text,
                           std::to_string(pending.FireTime.time_since_epoch().count()), pending.Group, pending.SortKey,
                           Channels[pending.ChannelID].Importance == EImportance::High ? HIGH : ""});
    }
    File.Save(records);
    KeepReminding();
}

void LocalNotifications::KeepReminding() {
    // An empty schedule needs no reminding.
    if (!Pending.empty()) Queue.Post(std::bind_front(&Desktop::KeepReminding, &Session));
}

bool LocalNotifications::Read(const RecordFile::Record& record) {
    // Earlier versions did not keep the importance.
    if (record.size() != FIELD_COUNT && record.size() != IMPORTANCE) return false;
    const auto id = TryParse<int>(record[ID]);
    const auto fireTime = TryParse<TimeSpan::rep>(record[FIRE_TIME]);
    if (!id || !fireTime) return false;
    // The importance belongs to the channel, so it is restored there and holds until
    // RegisterChannel replaces the entry.
    if (record.back() == HIGH) Channels[record[CHANNEL]].Importance = EImportance::High;
    Pending[*id] = {.ID = *id,
                    .ChannelID = record[CHANNEL],
                    .Title = record[TITLE],
                    .Text = record[TEXT],
                    .FireTime = DateTime(TimeSpan(*fireTime)),
                    .Group = record[GROUP],
                    .SortKey = record[SORT_KEY]};
    return true;
}

}  // namespace engine
