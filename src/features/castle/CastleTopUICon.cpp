#include "features/castle/CastleTopUICon.h"

#include "features/castle/CastleNotices.h"
#include "net/Handler.h"
#include "net/packets/Field.h"

HUD_PANEL(CastleTopUICon, "CastleTopUICon", 78)

namespace {
constexpr uint32_t defenders = 10;
// By the holder's number; nobody is grey.
constexpr Color teams[] = {{0.6f, 0.6f, 0.6f, 1},    {0.86f, 0.33f, 0.30f, 1}, {0.93f, 0.62f, 0.25f, 1},
                           {0.95f, 0.84f, 0.36f, 1}, {0.62f, 0.78f, 0.33f, 1}, {0.32f, 0.72f, 0.62f, 1},
                           {0.36f, 0.62f, 0.90f, 1}, {0.55f, 0.48f, 0.88f, 1}, {0.80f, 0.46f, 0.82f, 1},
                           {0.90f, 0.55f, 0.66f, 1}, {0.38f, 0.80f, 0.46f, 1}};

const net::Handler onTowers(+[](const SP_WorldTower_Info& news) {
  if (auto* bar = BaseScreenUI::panel<CastleTopUICon>()) bar->SetTopMultiBar(news.uInfo);
});
const net::Handler onOne(+[](const SP_Special_Npc_HpBar_UI& news) {
  if (auto* bar = BaseScreenUI::panel<CastleTopUICon>()) bar->CastleHPBar(news.iPer);
});
}  // namespace

void CastleTopUICon::CastleHPBar(int per) {
  object().setActive(castle::onCastleMap() && per > 0);
  Single.show();
  Multi.hide();
  Text_Explain = "수호탑 내구도";
  Text_HpPer = fmt::format("{}%", per);
  Hp_Fill.fill(float(per) / 100);
}
void CastleTopUICon::SetTopMultiBar(const Array<uint32_t, 3>& towers) {
  constexpr const char* places[] = {"서쪽탑", "중앙탑", "동쪽탑"};
  object().show();
  Single.hide();
  Multi.show();
  for (size_t i = 0; i < towers.size(); ++i) {
    const uint32_t holder = towers[i] & 15;
    const float stands = float(towers[i] >> 4) / 10000;
    Text_Multi_Explain[i] = holder == defenders ? "방어팀" : holder ? fmt::format("{}팀", holder) : places[i];
    Text_Multi_HpPer[i] = fmt::format("{:.1f}%", stands * 100);
    Hp_Multi_Fill[i].fill(stands);
    Hp_Multi_Fill[i].color(teams[std::min<size_t>(holder, std::size(teams) - 1)]);
  }
}
