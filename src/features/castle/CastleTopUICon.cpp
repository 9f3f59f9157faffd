#include "features/castle/CastleTopUICon.h"

#include "core/PlayerState.h"
#include "core/TimeTexts.h"
#include "features/castle/CastleNotices.h"
#include "features/castle/older/OlderCastles.h"
#include "net/Handler.h"
#include "net/packets/Field.h"
#include "ui/Helpers.h"
#include "world/characters/NpcKind.h"
#include "world/objects/FieldObjectManage.h"

HUD_PANEL(CastleTopUICon, "CastleTopUICon", 78)

namespace {
constexpr uint32_t defenders = 10;
// By the holder's number; nobody is grey.
constexpr Color teams[] = {{0.6f, 0.6f, 0.6f, 1},    {0.86f, 0.33f, 0.30f, 1}, {0.93f, 0.62f, 0.25f, 1},
                           {0.95f, 0.84f, 0.36f, 1}, {0.62f, 0.78f, 0.33f, 1}, {0.32f, 0.72f, 0.62f, 1},
                           {0.36f, 0.62f, 0.90f, 1}, {0.55f, 0.48f, 0.88f, 1}, {0.80f, 0.46f, 0.82f, 1},
                           {0.90f, 0.55f, 0.66f, 1}, {0.38f, 0.80f, 0.46f, 1}};

const net::Before towersWords(+[](const SP_WorldTower_Info& news) {
  std::string towers;
  for (const uint32_t one : news.uInfo) towers += fmt::format("[{}:{}]", one & 15, one >> 4);
  Log::log("SM_WORLDTOWER_INFO  : {}", towers);
});
const net::Handler onTowers(+[](const SP_WorldTower_Info& news) {
  if (auto* bar = BaseScreenUI::panel<CastleTopUICon>()) bar->SetTopMultiBar(news.uInfo);
});
bool isOf(const _TextData_CastleInfo& castle, int npc) {
  return npc != 0 && (npc == castle.iCastle_NPCID_Gate || npc == castle.iCastle_NPCID_GuardianTower_Def ||
                      npc == castle.iCastle_NPCID_GuardianTower_Att);
}
// The server says neither castle nor tower: it is the one that stands here.
const net::Handler onOne(+[](const SP_Special_Npc_HpBar_UI& news) {
  auto* const bar = BaseScreenUI::panel<CastleTopUICon>();
  if (!bar || !bar->activeSelf()) return;  // it comes with the towers of the world's castle
  bar->CastleHPBar(news.iPer);
  if (bar->bMultiHP) return;
  for (const auto& [castle, row] : TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo)
    if (row.iCastle_WarMapID == GameMain::MyMapIndex)
      FieldObjectManage::each<NpcKind>([&, castle = castle, &row = row](const NpcKind& npc) {
        if (isOf(row, npc.Index()))
          bar->SetTopUI(castle, npc.Index(), news.iPer, castle::processOf(castle).uCastleWarEnd_TimeStamp, 0);
      });
});
}  // namespace

void CastleTopUICon::OnMapEntered() {
  object().hide();
  SetActiveBar(false);
}
void CastleTopUICon::SetActiveBar(bool bMulti) {
  bMultiHP = bMulti;
  Single.shown(!bMulti);
  Multi.shown(bMulti);
}
void CastleTopUICon::CastleHPBar(int per) {
  if (bMultiHP) return Log::error("Invalid CastleHPBar called");
  object().setActive(castle::onCastleMap() && per > 0);
  SetActiveBar(false);
  Text_Explain = "수호탑 내구도";
  Text_HpPer = fmt::format("{}%", per);
  Hp_Fill.fill(float(per) / 100);
  stopCountdown(Text_MainCaslteRemainT);
  Text_MainCaslteRemainT = "";
}
void CastleTopUICon::SetTopUI(int castleID, int npcID, int per, uint32_t endTS, int newtype) {
  using castle::Side;
  const castle::Known one = castle::known(castleID);
  if (!one || one.row().iCastle_WarMapID != GameMain::MyMapIndex || per < 1) return object().hide();
  CastleHPBar(per);
  const _TextData_CastleInfo& row = one.row();
  const auto kind = enum_CastleType(row.iCastle_Type);
  const Side side = castle::hasOwner(one.castle()) ? castle::mySide(castleID) : Side::None;
  const bool gate = npcID == row.iCastle_NPCID_Gate && kind != enum_CastleType::StrongPoint;
  const bool ours = side == (npcID == row.iCastle_NPCID_GuardianTower_Att ? Side::Attacks : Side::Defends);
  Text_Explain = gate                 ? "성문 내구도"
                 : side == Side::None ? "수호탑 내구도"
                 : ours               ? "아군 수호탑 내구도"
                                      : "적 수호탑 내구도";

  const char* task = "";
  if (kind == enum_CastleType::MainCastle && side != Side::None)
    task = ours ? "아군 수호탑 보호 : " : "적 수호탑 파괴 : ";
  if (kind == enum_CastleType::WorldCastle)
    task = gate ? side == Side::Defends ? "수호탑을 모두 지키세요: " : "성문을 파괴하세요 : "
           : newtype == 3          ? "수호탑을 모두 지키세요 : "
           : side == Side::Defends ? "수호탑을 모두 되 찾으세요 : "
                                   : "수호탑을 모두 차지하세요 : ";
  if (*task)
    countdown(Text_MainCaslteRemainT, endTS, {}, [task](uint32_t left) {
      constexpr uint32_t last = 1200;
      return left == 0 || left > last ? "" : task + timeSpanText("{0:mm}분{0:ss}초", left);
    });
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
