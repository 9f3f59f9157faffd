// What shows over a player's head.
#include "core/Dungeons.h"
#include "core/Guild.h"
#include "core/Names.h"
#include "core/Party.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "core/TextColors.h"
#include "core/Texts.h"
#include "engine/base/Clock.h"
#include "startup/definitions/MapManage.h"
#include "ui/widgets/GuildMark.h"
#include "world/characters/PC.h"
#include "world/effects/Effects.h"
#include "world/objects/FieldObjectManage.h"

namespace {
bool inSiege() {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  return map && map->MapType == enum_MapType::CastleMap;
}
struct TendencyLook {
  const char *color, *bead;
};
constexpr TendencyLook tendencies[] = {{"#00A2FF", "Icon_Kaotic_Bead_06"}, {"#00FF40", "Icon_Kaotic_Bead_05"},
                                       {"#FFFFFF", "Icon_Kaotic_Bead_04"}, {"#FFFF00", "Icon_Kaotic_Bead_07"},
                                       {"#FF8700", "Icon_Kaotic_Bead_03"}, {"#B85AFF", "Icon_Kaotic_Bead_02"},
                                       {"#FFFFFF", "Icon_Kaotic_Bead_01"}};
}  // namespace

// --- name and disposition

void PC::SetName() {
  plate->Text_MyungHo = UIManager::RichTextColor(enum_TextColor::Myoungho, UIManager::GetMyungho(myunghoindex));
  plate->Text_Name = userName;  // others choose it: it is no mark-up
  const float beside = plate->Text_Name.preferredWidth() / 2 + 5;
  plate->Image_Tendency.object().placement.position.x = -beside;
  plate->Image_BerSerker.object().placement.position.x = beside;
  plate->SelfDefensemark.object().placement.position.x = -beside - 8;
  plate->AttackerMark.object().placement.position.x = beside + 11;
  SetNameColor();
}
void PC::SetNameColor() {
  const char* color = size_t(tendecy) < std::size(tendencies) ? tendencies[tendecy].color : "#FFFFFF";
  if (IsPkOn) color = "#FF0021";
  if (inSiege()) color = isMine() || isOurSide ? "#61CB77" : "#DB564D";
  plate->Text_Name.textColor(UIManager::GetColorByHexadecimal(color));
}
void PC::setTendecy(int tendency) {
  tendecy = tendency;
  const bool bead = size_t(tendency) < std::size(tendencies);
  plate->Image_Tendency.shown(bead);
  if (bead) plate->Image_Tendency.sprite(tendencies[tendency].bead);
  SetNameColor();
  FieldObjectManage::changed.tell(*this);
}
void PC::SetKWANGSALIcon(bool on) {
  isVillain = on;
  plate->Image_BerSerker.shown(on && !inSiege());  // there everybody kills
}

// --- bars: only the player's own

void PC::Slider_Hp_Mp_Set_OnOff() {
  const bool on = isMine() && Setting::CharacterHPBar;
  plate->Slider_Hp.shown(on);
  plate->Slider_Mp.shown(on);
}
void PC::SetHp() { SetShield(); }
void PC::SetShield() {
  const PC* me = FieldObjectManage::GetMyPC();
  if (!me || PlayData::_Stat.MaxHp <= 0) return;
  const float most = float(PlayData::_Stat.MaxHp), hp = float(me->currentHP) / most,
              shield = float(me->currentShield) / most, whole = std::max(hp + shield, 1.0f);
  plate->Fill_Hp.fill(hp / whole);
  plate->Fill_Shield.shown(shield > 0);
  Placement& place = plate->Fill_Shield.object().placement;
  place.position = {};
  place.anchorMin = {clamp01(hp / whole), 0};
  place.anchorMax = {clamp01((hp + shield) / whole), 1};
}
void PC::SetMp() {
  const PC* me = FieldObjectManage::GetMyPC();
  if (me && PlayData::_Stat.MaxMp > 0) plate->Fill_Mp.fill(float(me->currentMP) / float(PlayData::_Stat.MaxMp));
}

// --- marks

void PC::ReserchMarkOnOff(bool on, int order) {
  plate->Text_Order.shown(on);
  if (on) plate->Text_Order = order;
}
// Whoever strikes him later is no defender any more.
void PC::SetSelfDefenseICon() {
  const float* until = FieldObjectManage::dic_SelfDefense.find(unique);
  const float left = until ? *until - float(Clock::realTime()) : 0;
  plate->SelfDefensemark.shown(left > 0);
  cancelCalls("self-defence");
  if (left > 0) callLater("self-defence", left, [this] { plate->SelfDefensemark.hide(); });
}
void PC::SetPartyMark() {
  const PartyMember* member = nullptr;
  for (const auto& [key, one] : GameMain::dicPartyMember)
    if (one.uFieldUnique == unique) member = &one;
  plate->PartyMark.shown(member);
  if (member) plate->PartyMark.sprite(fmt::format("Icon_Party_0{}", member->MemberNum));
}
void PC::Castle_TeamCheck() {
  SetKWANGSALIcon(isVillain);
  Sinsu_Occupy_Icon(0, false);  // he may have got it on another map
  for (const int buff : dicApplyBuff.keys())
    if (isBeastBuff(buff)) Sinsu_Occupy_Icon(buff, true);
  const bool siege = castleteam != 0 && inSiege();
  if (siege && castleteam != 1 && castleteam != 2) return;
  plate->Image_Attacker.shown(siege && castleteam == 1);
  plate->Image_Defence.shown(siege && castleteam == 2);
  plate->TargetDisPlayCon.object().placement.position.y = siege ? 35 : 5;
}
void PC::SetWorldBangPa_RankTitle() {
  // The rank is the player's own: nobody tells those of others.
  const bool first =
      FieldObjectManage::isMe(unique) && GameMain::_i32WorldBangPa_Rank == 1 && !inSiege() && tendecy != 7;
  plate->Image_Title.shown(first);
  if (first) plate->Image_Title.sprite("Icon_WorldBangpa1st");
}

void PC::Sinsu_Occupy_Icon(int iSkillIndex, bool bActive) {
  constexpr const char* icons[] = {"SiegeBuff_yellowdragonIcon", "SiegeBuff_JuJagIcon", "SiegeBuff_BackHoe",
                                   "SiegeBuff_HyunMoo"};
  const bool shown = bActive && inSiege() && isBeastBuff(iSkillIndex);
  plate->Image_Sinsu.shown(shown);
  SceneObject& icon = plate->Image_Sinsu.object();
  if (const Ref<EffectEndEvent> glow = icon.getBelow<EffectEndEvent>()) glow->giveBack();
  if (!shown) return;
  const int beast = (iSkillIndex - firstBeastBuff) % 4;
  plate->Image_Sinsu.sprite(icons[beast]);
  constexpr int glows[] = {0, 1, 3, 2};  // the effects stand in another order
  if (EffectEndEvent* glow = GameMain::OutPoolEffect_UI_SinmulBuff(glows[beast], icon)) glow->WaitTime = 0;
}

// --- the guild's mark

void PC::SetMunpaMark() {
  const uint32_t guild = munpaInfo.MunpaUnique;
  const PC* me = FieldObjectManage::myPC.get();
  const char* flag = nullptr;
  if (guild != 0 && !isMine()) {
    if (GameMain::dicEnemyMunpaData.contains(guild))
      flag = "Munpa_Oppositionflag";
    else if (GameMain::dicAllianceMunpaData.contains(guild))
      flag = "Munpa_Allianceflag";
    else if (me && me->munpaInfo.MunpaUnique == guild)
      flag = "Munpa_Friendlyflag";
  }
  plate->MunpaAllinace.shown(flag);
  if (flag) plate->MunpaAllinace.sprite(flag);

  const stMunpaSymbolInfo& symbol = munpaInfo.MunpaSymbolInfo;
  const bool marked = guild != 0 && symbol._i32SymbolIndex != 0;
  plate->MunpaParent.shown(marked || flag);  // the flag hangs in it
  plate->MunpaMark.shown(marked);
  plate->MunpaMarkBg.shown(marked);
  plate->PartyMark.object().placement.position.x = flag ? 23 : marked ? 14 : 0;  // beside them
  if (marked)
    GameMain::SetMunpaIcon(symbol, plate->MunpaMark, plate->MunpaMarkBg, [self = Ref<PC>(this)] { self->markFlag(); });
  markFlag();
}
void PC::markFlag() {
  if (!_FlagModelSocket || !_FlagModelSocket->_Model) return;
  const Widget &figure = plate->MunpaMark, &border = plate->MunpaMarkBg;
  _FlagModelSocket->_Model->mark =
      figure.shown() ? FlagMark{figure.spriteName(), border.spriteName(), figure.color(), border.color()} : FlagMark{};
}
