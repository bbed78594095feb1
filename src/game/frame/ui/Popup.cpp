#include "game/frame/ui/Popup.h"

#include "engine/input/Input.h"
#include "engine/text/Unicode.h"
#include "game/frame/assets/SpawnHelper.h"
#include "game/frame/text/Localization.h"
#include "game/frame/ui/SceneUI.h"
#include "strings/Popup.h"

namespace game {
namespace {

// From the smallest to the largest.
using Layouts = std::array<std::string_view, 3>;
constexpr Layouts OK_LAYOUTS{PopupKeys::SmallPopup, PopupKeys::BigPopup, PopupKeys::FullScreenPopup};
constexpr Layouts QUESTION_LAYOUTS{PopupKeys::SmallQuestionPopup, PopupKeys::BigQuestionPopup,
                                   PopupKeys::FullScreenQuestionPopup};

std::string_view LayoutFor(std::string_view text, const Layouts& layouts) {
    const size_t length = CountCodePoints(text);
    return layouts[(length > PopupQueue::SMALL_POPUP_LENGTH_THRESHOLD) +
                   (length > PopupQueue::BIG_POPUP_LENGTH_THRESHOLD)];
}

// A popup whose text is missing shows its key, since the game may be waiting for its answer.
std::string WordingOf(std::string_view textKey, const FormatArguments& parameters) {
    std::string text = Localization::TextList(textKey, parameters);
    return Localization::Find(textKey) ? text : std::string(textKey);
}

}  // namespace

void Popup::SetTone(ETone tone) {
    const Tone& look = Tones.at(static_cast<size_t>(tone));
    for (const Ref<Image>& image : Tinted) image->SetColor(look.Tint.WithAlpha(image->GetColor().a));
    CrestIcon->SetSprite(look.Icon);
    MainButton->SetColor(look.ButtonColor);
    // It springs up as it becomes active, which must wait for the popup's turn.
    OnShowBegin = [heading = tone == ETone::Prize ? Showcase : Crest] { heading->SetActive(true); };
}

void Popup::Present(const Prize& prize) {
    SetTone(ETone::Prize);
    PrizePicture->SetSprite(prize.Picture.Centered());
    PrizeHeadline->SetText(Localization::Text(prize.Headline));
}

void Popup::SetCancelHandler(Action handler) {
    CancelHandler = std::move(handler);
    NoButton->Shortcut.clear();
}

void Popup::OnFrame() {
    Menu::OnFrame();
    if (CancelHandler && bIsShown && Input::WasKeyPressed("Escape")) Answer(CancelHandler);
}

void Popup::Answer(const Action& handler) {
    if (Owner().IsDoomed()) return;
    Owner().Destroy();
    // Whatever goes wrong in the answer, the next popup must still get its turn.
    Guard("a popup's answer", [&] { Invoke(handler); });
    Invoke(CloseHandler);
    SceneUI::DelayInput();
}

void Popup::Describe(Fields& fields) {
    Menu::Describe(fields);
    FIELDS(Message, Tones, Tinted, Crest, CrestIcon, MainButton, Showcase, PrizePicture, PrizeHeadline, NoButton);
    HANDLERS(OnClick_OK, OnClick_Yes, OnClick_No);
}
REGISTER_COMPONENT(Popup);

void Popup::Tone::Describe(Fields& fields) {
    fields.Add("Color", Tint);
    FIELDS(Icon, ButtonColor);
}

void PopupQueue::Tell(News news, Action onClickOK, const FormatArguments& parameters,
                      const std::optional<Prize>& prize) {
    const std::string text = WordingOf(news.Key, parameters);
    Spawn(LayoutFor(text, OK_LAYOUTS), SpawnedPopups, [=](Popup& popup) {
        prize ? popup.Present(*prize) : popup.SetTone(news.Tone);
        popup.Message->SetText(text);
        popup.ClickHandler = onClickOK;
    });
}

void PopupQueue::Ask(std::string_view textKey, Action onClickYes, Action onClickNo, const FormatArguments& parameters,
                     Action onCancel) {
    const std::string text = WordingOf(textKey, parameters);
    const std::string* unformatted = Localization::Find(textKey);
    Spawn(LayoutFor(unformatted ? *unformatted : text, QUESTION_LAYOUTS), SpawnedQuestionPopups, [=](Popup& popup) {
        popup.SetTone(ETone::Question);
        popup.Message->SetText(text);
        popup.YesHandler = onClickYes;
        popup.NoHandler = onClickNo;
        if (onCancel) popup.SetCancelHandler(onCancel);
    });
}

void PopupQueue::Spawn(std::string_view layout, Queue& queue, std::function<void(Popup&)> prepare) {
    const auto onArrival = Bound(this, [this, &queue, prepare](Popup* popup) {
        --Arriving;
        if (!popup) return SceneUI::HideLoading();
        prepare(*popup);
        popup->CloseHandler = Bound(this, &PopupQueue::ShowNext);
        queue.push_back(popup);
        if (!CurrentPopup) ShowNext();
    });
    ++Arriving;
    SpawnHelper::Spawn<Popup>(layout, &Owner(), onArrival);
}

void PopupQueue::ShowNext() {
    Queue& queue = SpawnedPopups.empty() ? SpawnedQuestionPopups : SpawnedPopups;
    CurrentPopup = nullptr;
    if (queue.empty()) return;
    CurrentPopup = queue.front();
    queue.pop_front();
    CurrentPopup->Show();
}

REGISTER_COMPONENT(PopupQueue, .Needs = "RectTransform");

}  // namespace game
