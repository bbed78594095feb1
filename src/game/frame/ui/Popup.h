#pragma once

#include <deque>

#include "engine/text/TextComponent.h"
#include "engine/ui/Image.h"
#include "engine/ui/controls/Button.h"
#include "game/frame/ui/Menu.h"
#include "game/frame/ui/News.h"
#include "game/frame/ui/Prize.h"

namespace game {

// One message with an OK button, or with Yes and No. Any of them closes and destroys it.
class Popup : public Menu {
public:
    void SetTone(ETone tone);
    // Puts it where the crest would be.
    void Present(const Prize& prize);
    // For a "No" that does more than close the question: Escape takes this way out instead.
    void SetCancelHandler(Action handler);

    Ref<TextComponent> Message;
    Action ClickHandler;
    Action YesHandler;
    Action NoHandler;
    Action CloseHandler;

    void Describe(Fields& fields) override;

private:
    struct Tone {
        Color Tint;
        Sprite Icon;
        Color ButtonColor;

        void Describe(Fields& fields);
    };

    void OnFrame() override;
    void OnClick_OK() { Answer(ClickHandler); }
    void OnClick_Yes() { Answer(YesHandler); }
    void OnClick_No() { Answer(NoHandler); }
    void Answer(const Action& handler);

    std::vector<Tone> Tones;
    std::vector<Ref<Image>> Tinted;
    Ref<Image> CrestIcon, MainButton, PrizePicture;
    Ref<TextComponent> PrizeHeadline;
    Ref<Object> Crest, Showcase;
    Ref<Button> NoButton;
    Action CancelHandler;
};

// The parent of all popups. One shows at a time; the others wait hidden, those with OK before those that ask.
class PopupQueue : public Component {
public:
    static constexpr size_t SMALL_POPUP_LENGTH_THRESHOLD = 180;
    static constexpr size_t BIG_POPUP_LENGTH_THRESHOLD = 385;

    void Tell(News news, Action onClickOK, const FormatArguments& parameters, const std::optional<Prize>& prize = {});
    void Ask(std::string_view textKey, Action onClickYes, Action onClickNo, const FormatArguments& parameters,
             Action onCancel);
    // Also while one is still on its way.
    bool HasPopup() const { return CurrentPopup || Arriving > 0; }

private:
    using Queue = std::deque<Ref<Popup>>;

    void Spawn(std::string_view layout, Queue& queue, std::function<void(Popup&)> prepare);
    void ShowNext();

    Ref<Popup> CurrentPopup;
    Queue SpawnedPopups;
    Queue SpawnedQuestionPopups;
    int Arriving = 0;
};

}  // namespace game
