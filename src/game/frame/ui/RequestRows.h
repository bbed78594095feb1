#pragma once

#include <array>
#include <span>
#include <string_view>
#include <vector>

#include "game/frame/Game.h"
#include "rules/Requests.h"
#include "rules/records/PlayerRecords.h"

namespace engine {
class Image;
class TextComponent;
}  // namespace engine

namespace game {

// The players who wait for an answer, each in a row with an accept and a deny button. It only keeps the marks: sending
// them is up to its screen. A row remembers whom it shows, so a refresh of the account cannot move a mark to another.
class RequestRows : public Component {
public:
    // For leaving while some are marked.
    static constexpr std::string_view SEND_ANSWERS = "send_answers";

    // Starts afresh, with nothing marked. Requests beyond the last row are left out.
    void Show(std::span<const Identifier_Json> requests);
    // Shows them if they have changed, and nothing is marked.
    void Update(std::span<const Identifier_Json> requests);
    void ClearMarks();

    // The marked rows, from the top.
    std::vector<ConcludedRequest> Concluded() const;
    int Count(ERequestStatus status) const;
    int TotalChanges() const { return Count(ERequestStatus::Accept) + Count(ERequestStatus::Deny); }

    void Describe(Fields& fields) override;

private:
    template <class T>
    using PerRow = std::array<Ref<T>, MAX_WAITING_REQUESTS>;

    void OnClick_AcceptDeny(std::string_view parameter);
    void DrawMark(size_t row);

    Ref<Object> EmptyNotice;
    PerRow<Object> Rows;
    PerRow<TextComponent> Names;
    PerRow<Image> Accepts, Denies, Outlines;

    std::vector<ConcludedRequest> Requests;
};

}  // namespace game
