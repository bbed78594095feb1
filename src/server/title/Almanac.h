#pragma once

#include <chrono>

#include "server/title/Content.h"

namespace server {

// The title data that changes by itself: the day's prices and jobs, and the week's wheel. It follows from the date
// alone, so nothing has to run at midnight and it is right after any downtime.
TextMap DatedTitleData(const Content& content, std::chrono::sys_days day);

}  // namespace server
