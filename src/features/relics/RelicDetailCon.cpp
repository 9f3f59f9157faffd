#include "features/relics/RelicDetailCon.h"

#include "features/relics/UICon_Relics.h"

namespace {
constexpr Color grey{0.4f, 0.4f, 0.4f, 1};
}

void RelicLine::SetRelicIconState(RelicIconState state) {
  LineBackImage.color(state == RelicIconState::Lock ? grey : colors::white);
  Eff1.shown(state == RelicIconState::Open);
}

RelicIconState RelicIcon::GetState() const {
  const relics::Part* its = relics::part(RelicPartsID);
  if (!its || !relics::isOpen(*its)) return RelicIconState::Lock;
  return its->iPrevIndex == 0 ? RelicIconState::Unlock : RelicIconState::Open;
}
void RelicIcon::UpdateIcon(const relics::Part& part) {
  RelicPartsID = part.iRelicParts_Index;
  constexpr const char* orbs[] = {"Relic_UnactivatedOrb", "Relic_LowOrb", "Relic_MiddleOrb", "Relic_HighOrb"};
  const int grade = relics::grade(RelicPartsID);
  Image_Relic.sprite(orbs[relics::isBest(part) ? 3 : std::clamp(grade, 0, 3)]);
  Image_Slot.sprite(part.strSlotName);
  Image_Slot.color(GetState() == RelicIconState::Lock ? grey : colors::white);
}
void RelicIcon::ClickSlot() { above<RelicDetailCon>(*this).picked(RelicPartsID); }

void RelicDetailCon::UpdateRelic(int relic, int selected) {
  const auto parts = relics::parts(relic);
  if (parts.size() > most) Log::log("relic {} has {} parts: {} are shown", relic, parts.size(), most);
  const relics::Part* next = relics::next(relic);
  for (size_t i = 0; i < most; ++i) {
    RelicIcon& icon = RelicIcons[i];
    icon.setActive(i < parts.size());
    Lines[i].setActive(i > 0 && i < parts.size());
    if (i >= parts.size()) continue;
    icon.UpdateIcon(*parts[i]);
    icon.Selected.shown(icon.RelicPartsID == selected);
    icon.Next.shown(parts[i] == next && icon.RelicPartsID != selected);
    Lines[i].SetRelicIconState(icon.GetState());
  }
  const bool whole = !parts.empty() && relics::restored(relic) == int(parts.size());
  const relics::Relic* its = relics::relic(relic);
  RelicImage.sprite(its ? its->strRelicSprite : "");
  RelicImage.color(whole ? colors::white : Color{0.4f, 0.4f, 0.4f, 0.7f});
  Shine.shown(whole);
}

void RelicDetailCon::showResult(int part, bool done) {
  for (const auto& icon : RelicIcons) {
    const bool here = part != 0 && icon->RelicPartsID == part;
    icon->_SuccessEffect.shown(here && done);
    icon->_FailEffect.shown(here && !done);
  }
}
void RelicDetailCon::hideResult() { showResult(0, false); }
