#include "features/relics/RelicDetailCon.h"

#include "features/relics/UICon_Relics.h"
#include "ui/widgets/SimpleTimed.h"
#include "world/effects/Effects.h"

namespace {
constexpr Color grey{0.4f, 0.4f, 0.4f, 1};
// Each relic has an arrangement of its own: its parts begin at another corner.
constexpr Vec2 corners[] = {{1, 1}, {-1, 1}, {1, -1}, {-1, -1}};
}  // namespace

void RelicLine::SetRelicIconState(RelicIconState state) {
  LineBackImage.color(state == RelicIconState::Lock ? grey : colors::white);
  for (Widget* effect : {&Eff1, &Eff2}) effect->shown(state == RelicIconState::Open);
}
void RelicLine::SetLine(Vec2 from, Vec2 way) {
  constexpr float thick = 12;
  object().placement.position = from + way / 2;
  object().placement.size = {std::max(std::abs(way.x), thick), std::max(std::abs(way.y), thick)};
  Eff2.object().need<RunsAlong>().way = way * -1;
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

void RelicDetailCon::onBuilt() {
  constexpr size_t usual = 7;
  for (size_t i = 0; i < usual; ++i) places_.push_back(RelicIcons[i].object().placement.position);
  middle_ = Middle.object().placement.position.y;
}
// More than usual stand all around the picture: from the upper left down, across, up and back.
Vec2 RelicDetailCon::placeOf(size_t part, size_t parts) const {
  if (parts <= places_.size()) return places_[part];
  constexpr int side = 4, all = 4 * side;
  const int i = int(part);
  const int right = std::clamp(std::min(i - side, all - i), 0, side),
            down = std::clamp(std::min(i, 3 * side - i), 0, side);
  return {177 * float(right - side / 2), 122 * float(side / 2 - down)};
}

void RelicDetailCon::UpdateRelic(int relic, int selected) {
  const auto parts = relics::parts(relic);
  const relics::Part* next = relics::next(relic);
  const relics::Relic* its = relics::relic(relic);
  const Vec2 corner = corners[its ? (size_t(its->iPrefab_Index) - 1) % std::size(corners) : 0];
  Middle.object().placement.position.y = middle_ * corner.y;
  for (size_t i = 0; i < most; ++i) {
    RelicIcon& icon = RelicIcons[i];
    icon.setActive(i < parts.size());
    Lines[i].setActive(i > 0 && i < parts.size());
    if (i >= parts.size()) continue;
    const Vec2 place = icon.object().placement.position = placeOf(i, std::min(parts.size(), most)) * corner;
    if (i > 0) Lines[i].SetLine(place, RelicIcons[i - 1].object().placement.position - place);
    icon.UpdateIcon(*parts[i]);
    icon.Selected.shown(icon.RelicPartsID == selected);
    icon.Next.shown(parts[i] == next && icon.RelicPartsID != selected);
    Lines[i].SetRelicIconState(icon.GetState());
  }
  const bool whole = !parts.empty() && relics::restored(relic) == int(parts.size());
  RelicImage.sprite(its ? its->strRelicSprite : "");
  RelicImage.color(whole ? colors::white : Color{0.4f, 0.4f, 0.4f, 0.7f});
  Shine.shown(whole);
}

void RelicDetailCon::showResult(int part, bool done) {
  for (const auto& icon : RelicIcons) {
    const bool here = part != 0 && icon->RelicPartsID == part;
    icon->_SuccessEffect.shown(here && done);
    icon->_FailEffect.shown(here && !done);
    if (here) GameMain::OutPoolEffect_UI(done ? "UI_EFF_Relic_Success" : "UI_EFF_Relic_Fail", icon->object());
  }
}
void RelicDetailCon::hideResult() { showResult(0, false); }
