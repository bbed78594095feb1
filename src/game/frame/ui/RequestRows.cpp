#include "game/frame/ui/RequestRows.h"

#include <algorithm>

#include "engine/templates/Fields.h"
#include "engine/text/TextComponent.h"
#include "engine/ui/Image.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/Utility.h"
#include "game/frame/sound/SoundManager.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// By ERequestStatus.
constexpr std::array OUTLINE_COLORS{ColorLibrary::WhiteTransparent, ColorLibrary::GreenTextColor,
                                    ColorLibrary::RedTextColor};

}  // namespace

void RequestRows::Show(std::span<const Identifier_Json> requests) {
    Requests.clear();
    EmptyNotice->SetActive(requests.empty());
    for (size_t row = 0; row < Rows.size(); ++row) {
        Rows[row]->SetActive(row < requests.size());
        if (row >= requests.size()) continue;
        Requests.push_back({requests[row].ID, requests[row].Name});
        Names[row]->SetLiteral(requests[row].Name);
        DrawMark(row);
    }
}

void RequestRows::Update(std::span<const Identifier_Json> requests) {
    const bool bIsShown = std::ranges::equal(requests, Requests, {}, &Identifier_Json::ID, &ConcludedRequest::ID);
    if (!bIsShown && TotalChanges() == 0) Show(requests);
}

void RequestRows::ClearMarks() {
    for (size_t row = 0; row < Requests.size(); ++row) {
        Requests[row].Status = ERequestStatus::Waiting;
        DrawMark(row);
    }
}

std::vector<ConcludedRequest> RequestRows::Concluded() const {
    std::vector<ConcludedRequest> marked = Requests;
    std::erase_if(marked, [](const ConcludedRequest& request) { return request.Status == ERequestStatus::Waiting; });
    return marked;
}

int RequestRows::Count(ERequestStatus status) const {
    return static_cast<int>(std::ranges::count(Requests, status, &ConcludedRequest::Status));
}

// A second tap on the same button takes the answer back.
void RequestRows::OnClick_AcceptDeny(std::string_view parameter) {
    const auto [row, button] = Utility::SeperateParameter(parameter);
    const auto decision = static_cast<ERequestStatus>(button);
    ERequestStatus& status = Requests.at(row).Status;
    status = status == decision ? ERequestStatus::Waiting : decision;
    DrawMark(row);
    SoundManager::PlaySFX(Sounds::Select);
}

void RequestRows::DrawMark(size_t row) {
    const ERequestStatus status = Requests[row].Status;
    Accepts[row]->SetColor(status == ERequestStatus::Accept ? Color() : ColorLibrary::UIWhite);
    Denies[row]->SetColor(status == ERequestStatus::Deny ? Color() : ColorLibrary::UIWhite);
    Outlines[row]->SetColor(OUTLINE_COLORS.at(static_cast<size_t>(status)));
}

void RequestRows::Describe(Fields& fields) {
    FIELDS(EmptyNotice, Rows, Names, Accepts, Denies, Outlines);
    HANDLERS(OnClick_AcceptDeny);
}
REGISTER_COMPONENT(RequestRows);

}  // namespace game
