#pragma once

#include <string_view>

#include "strings/popups/Account.h"
#include "strings/popups/Casino.h"
#include "strings/popups/CharMenu.h"
#include "strings/popups/Combat.h"
#include "strings/popups/Crime.h"
#include "strings/popups/Driving.h"
#include "strings/popups/Frame.h"
#include "strings/popups/Gang.h"
#include "strings/popups/Heist.h"
#include "strings/popups/Homes.h"
#include "strings/popups/Launch.h"
#include "strings/popups/Map.h"
#include "strings/popups/Shops.h"
#include "strings/popups/Trading.h"

// Popup layouts here, and every popup's message in popups/. Some message keys are irregular or misspelt, and the
// language files rely on that: never build one from a name.
namespace StringLibrary::Popup {

inline constexpr std::string_view SmallPopup = "SmallPopup";
inline constexpr std::string_view BigPopup = "BigPopup";
inline constexpr std::string_view FullScreenPopup = "FullScreenPopup";
inline constexpr std::string_view SmallQuestionPopup = "SmallQuestionPopup";
inline constexpr std::string_view BigQuestionPopup = "BigQuestionPopup";
inline constexpr std::string_view FullScreenQuestionPopup = "FullScreenQuestionPopup";

}  // namespace StringLibrary::Popup

namespace PopupKeys = StringLibrary::Popup;
