#include "ui/hud/CharacterPanel.h"

#include "core/Capacity.h"
#include "core/HudHooks.h"
#include "core/Icons.h"
#include "core/Names.h"
#include "core/Numbers.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/ScreenChecks.h"
#include "core/TextColors.h"
#include "core/Texts.h"
#include "engine/base/Clock.h"
#include "engine/scene/Tween.h"
#include "ui/badges/SocialBadges.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/Currencies.h"
#include "ui/hud/Potions.h"
#include "ui/items/Load.h"
#include "ui/widgets/Fading.h"
#include "ui/widgets/Timed.h"
#include "world/characters/PC.h"
#include "world/effects/Effects.h"
#include "world/objects/FieldObjectManage.h"
#include "world/render/PostProcessManage.h"

HUD_PANEL(CharacterPanel, "", 10)
HUD_PANEL(LevelUpUIEffect, "_LevelUpUIEffect", 90)

namespace {
// A highest value that hasn't come yet, or is 0, says nothing: the bar is full.
float part(int64_t now, int64_t most) { return most > 0 ? clamp01(float(double(now) / double(most))) : 1; }
std::string ofMost(int64_t now, int64_t most) {
  return most > 0 ? fmt::format("{} / {}", now, most) : std::to_string(now);
}
std::string whatHeIs(const Persona& he) {
  const bool immortal = he.groupJob_4725K != 0;  // past ranks and jobs
  const std::string sex =
      tr(he._Gender == GENDER_TYPE::FEMALE ? "UI.CHARINFO.SEX.WOMAN.NO.BRACKET" : "UI.CHARINFO.SEX.MAN.NO.BRACKET");
  if (immortal) return tr("SYSTEM.GROUBJOB.SINSUN") + " " + sex;
  const std::string grade = UIManager::GetGrade(he.grade_4725K);  // a newcomer has none
  return (grade.empty() ? "" : grade + " ") + UIManager::GetJobStr(he._Job) + " " + sex;
}
}  // namespace

void hud::LevelUp() {
  auto* panel = BaseScreenUI::panel<CharacterPanel>();
  if (!panel) return;
  panel->Exp->LevelUp();
  if (!UIManager::CheckUIActive(enum_UICon::UICon_Confirm_Reward))  // it would shine through
    GameMain::OutPoolEffect_UI("UI_EFF_LevelUp", panel->Text_Lv.object(), {}, {}, Vec3{1, 1, 1} * 0.5f);
}
void hud::LevelUpEffect(int level) {
  auto* effect = BaseScreenUI::panel<LevelUpUIEffect>();
  if (!effect) return;
  effect->show();
  effect->EffectStart(level);
  // The name of the place, which may come later, gives way.
  tween(effect->object(), 0, 1, effect->_Animation->length(), [](float) { WaitAndFadeInOut_CanvasGroup::giveWay(); });
  if (level > 0 && level % 100 == 0) GameMain::OutPoolEffect_UI("UI_EFF_LevelUp_Special", effect->object());
}
void hud::expRefused() {
  if (auto* panel = BaseScreenUI::panel<CharacterPanel>()) panel->Exp->FailedEffect();
}
void hud::ActivePowerOn(int before, int now) {
  if (auto* panel = BaseScreenUI::panel<CharacterPanel>()) panel->ActivePowerOn(before, now);
}

std::string CharacterPanel::myFace() {
  const std::string face = "CharFace_" + nameOf(player::job()), hers = face + "_WOMAN";
  const bool has = player::isWoman() && UIManager::GetSprite(hers, AtlasType::BundleIconAtlas).picture;
  return has ? hers : face;
}
void CharacterPanel::OnMapEntered() {
  if (!player::isHere()) return;
  Image_Charface.sprite(myFace());
  OnLevelChanged();
  Exp->SetOwn(false);  // it is there with the character
  OnHealthChanged();
}

void CharacterPanel::OnLevelChanged() {
  Text_Lv = grouped(player::level());
  Exp->SetOwn(true);
  if (const PC* me = FieldObjectManage::myPC.get()) Text_Job = whatHeIs(*me);
}

void CharacterPanel::OnHealthChanged() {
  PC* me = FieldObjectManage::myPC.get();
  if (!me) return;
  const int64_t most = PlayData::_Stat.MaxHp;
  Text_Hp = ofMost(me->currentHP, most);
  Text_Mp = ofMost(me->currentMP, PlayData::_Stat.MaxMp);
  Image_Mp.fill(part(me->currentMP, PlayData::_Stat.MaxMp));

  // Health and shield share the bar, and shrink together where they are more than it holds.
  const float health = part(me->currentHP, most);
  const float shield = most > 0 ? std::max(float(double(me->currentShield) / double(most)), 0.0f) : 0;
  const float whole = std::max(health + shield, 1.0f);
  Image_Hp.fill(health / whole);
  Image_Shield.shown(shield > 0);
  Image_Shield.fill((health + shield) / whole);  // it lies below the health
  PostProcessManage::SetDanger(health / whole < 0.3f);
  constexpr int ofDanger = 6;
  if (health > 0.5f) warned_ = false;
  if (health < 0.3f && me->currentHP > 0 && !std::exchange(warned_, true))
    UIManager::AlramMessage("생명력이 얼마 남지 않았습니다.", SettingArray::SettingBit_Alarm, ofDanger, false);

  me->SetHp();
  me->SetMp();
  Text_Tendency = grouped(PlayData::Tendency);
  if (!counting_.running()) Text_CurrentPower = grouped(PlayData::power());
  BadgeManager_New::Update_CharInfo();
}

void CharacterPanel::OnItemsChanged() { showLoad(Text_InvenWeight, Image_InvenWeight, GameMain::GetInvenWeight()); }

// --- the combat power

void CharacterPanel::ActivePowerOn(int before, int now) {
  if (before == now) return;
  const bool rises = now > before;
  Text_UpDownValue = (rises ? "▲ " : "▼ ") + grouped(std::abs(int64_t(now) - before));
  Text_UpDownValue.textColor(UIManager::GetColorByHexadecimal(
      UIManager::Get_enum_TextColor(rises ? enum_TextColor::Green : enum_TextColor::Red)));
  Text_UpDownValue.show();
  for (EffectEndEvent* last : Text_UpDownValue.object().allBelow<EffectEndEvent>()) last->PoolMe();
  GameMain::OutPoolEffect_UI(rises ? "UI_EFF_CurrentPower_Up" : "UI_EFF_CurrentPower_Down", Text_UpDownValue.object());
  GameMain::OutPoolEffect_UI("UI_EFF_CurrentPower", Text_CurrentPower.object());
  SceneObject& change = Text_UpDownValue.object();
  tween(change, 1.5f, 1, 0.3, [&change](float size) { change.localScale = {size, size, 1}; }).ease(Ease::OutBack);
  counting_.stop();
  if (activeInScene())
    counting_ = start(count(before, now));
  else
    Text_CurrentPower = grouped(now);
  UIManager::prevAllPower = PlayData::power();
}
Routine CharacterPanel::count(int from, int to) {
  constexpr float duration = 0.5f;
  Text_CurrentPower = grouped(from);
  co_await seconds(0.7);
  for (float t = 0; t < duration; t += Clock::frameTime()) {
    Text_CurrentPower = grouped(int(double(from) + (double(to) - from) * double(t / duration)));
    co_await nextFrame;
  }
  Text_CurrentPower = grouped(to);
  co_await seconds(1.5);
  Text_UpDownValue.hide();
}

// --- lending

void CharacterPanel::moveTo(SceneObject& parent, float size, bool lent) {
  SceneObject& bars = UI_SaveMode_TopUI_LeftCon.object();
  bars.setParent(&parent, false);
  bars.localScale = {size, size, 1};
  CharInfoBtn.interactable(!lent);
}
void hud::TakeGoodsCon(SceneObject& window, float size) {
  if (auto* bars = BaseScreenUI::panel<CharacterPanel>()) bars->moveTo(window, size, true);
  if (auto* money = BaseScreenUI::panel<Currencies>()) money->moveTo(window, size);
}
void hud::SizeGoodsCon(float size) {
  if (auto* bars = BaseScreenUI::panel<CharacterPanel>())
    bars->UI_SaveMode_TopUI_LeftCon.object().localScale = {size, size, 1};
  if (auto* money = BaseScreenUI::panel<Currencies>()) money->object().localScale = {size, size, 1};
}
void hud::GiveBackGoodsCon() {
  BaseScreenUI::SetShowCoin(enum_CostType::Coin, enum_CostType::Gold);  // whatever the window wanted to see
  const Ref<SceneObject> screen = BaseScreenUI::screen;
  if (!screen) return;
  if (auto* bars = BaseScreenUI::panel<CharacterPanel>())
    bars->moveTo(*screen->descendant("TopUI_Left_SaveModeParent"), 1, false);
  if (auto* money = BaseScreenUI::panel<Currencies>()) money->moveTo(*screen->descendant("GoodsConParent"), 1);
  if (auto* potions = BaseScreenUI::panel<Potions>()) potions->moveTo(*screen->descendant("BotUI_Left_SaveModeParent"));
}
