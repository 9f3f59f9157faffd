#include "features/zodiac/older/ZodiacPanels.h"

#include "engine/scene/Follow.h"
#include "engine/ui/Taps.h"
#include "features/draws/older/OlderRedraws.h"
#include "net/Handler.h"
#include "net/packets/Transforms.h"
#include "ui/Helpers.h"
#include "ui/framework/OlderWindows.h"

namespace {
OlderRedraws waiting() { return {cardKind(GachaType::ZODIAC)}; }
const CardKind& stones() { return waiting().kind; }
std::string timeText(uint32_t left) {
  constexpr uint32_t hour = 3600, day = 24 * hour, longest = 8;
  if (left == 0) return tr("UI.Redraw.NotEnoughTimeForRedraw");
  return left / day < longest ? fmt::format("{}일 {}시간 남음", left / day, left % day / hour) : "";
}
}  // namespace

void ZodiacConfirmCon::onBuilt() {
  follow(*this, draws::changed, [this] { UpdateUI(); });
}

void ZodiacConfirmCon::SetInfo(int slot) {
  slot_ = slot;
  if (!draws::redraws.contains(stones().redraw)) NetworkMain::SendRedrawList(stones().redraw, 0);
  activeSelf() ? UpdateUI() : Open();
}
void ZodiacConfirmCon::UpdateUI() {
  const STRUCT_REDRAWINFO* its = waiting().find(slot_);
  const auto stone = its ? stones().card(its->iItemIndex) : std::nullopt;
  if (stone && !InnerCon.shown()) Taps::comesUp(InnerCon.object());  // the server's answer brings it
  InnerCon.shown(stone.has_value());
  if (slot_ != 0 && !stone && draws::redraws.contains(stones().redraw)) return Close();  // it has been kept
  if (!stone) return;
  const std::optional<int> price = waiting().price(*its);
  Icon->show(stones(), its->iItemIndex);
  Text_Name = colored(*stone);
  Text_Cost = price ? grouped(*price) : "불가";
  Text_RemainCount = tr("UI.Redraw.RemainCount", {{"<RemainCount>", std::to_string(draws::redrawsLeft(*its))}});
  usable(Button_Redraw, price.has_value());
  stopCountdown(Text_RemainTime);
  Text_RemainTime = "";
  if (price)
    countdown(
        Text_RemainTime, uint32_t(its->iTimestamp), [this] { usable(Button_Redraw, false); }, timeText);
}

void ZodiacConfirmCon::decide(bool changes) {
  if (const STRUCT_REDRAWINFO* its = waiting().toDecide(slot_)) waiting().decide(*its, changes);
}

void ZodiacResult::fill() {
  for (const auto& icon : Icons) icon->hide();
}
void ZodiacResult::SetResultIcon(std::span<const int> made) {
  constexpr int ofZodiac = 2;
  if (!activeSelf()) Open();
  fill();
  NetworkMain::Request_Synthesis_FullStack_Count(ofZodiac);
  size_t next = 0;
  for (const int stone : made) {
    if (stone == 0 || next == Icons.size()) continue;
    Icons[next].object().show();
    Icons[next++].show(stones(), stone);
  }
}
static const net::After onMade(+[](const SP_ZODIACSTONE_COMBINE& made) {
  if (auto* result = older::shown<ZodiacResult>(); result && made.i32Result == 0)
    result->SetResultIcon(made.i32CombineIndex);
});
