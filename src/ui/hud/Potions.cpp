#include "ui/hud/Potions.h"

#include "core/ItemChecks.h"
#include "core/Numbers.h"
#include "core/PlayerState.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/scene/Follow.h"
#include "features/hunting/AutoManager.h"
#include "login/account/SaveSetting.h"
#include "startup/definitions/MapManage.h"
#include "ui/framework/Refresh.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/Offers.h"
#include "ui/services/UIClickEffManager.h"
#include "ui/widgets/Cooldowns.h"
#include "world/sound/UISoundManager.h"

HUD_PANEL(Potions, "UI_SaveMode_BotUI_LeftCon", 50)

namespace {
State<int> offeredItem = fresh;

const _TextData_ItemInfo_New* rowOf(int item) { return TextDataHolder::GetTextData_ItemInfo().find(item); }

// Some maps forbid all potions, and some potions serve in sieges alone.
bool mayDrinkHere(int item) {
  if (rowOf(item)) return TextDataHolder::GetTextData_ItemInfo().IsCanCastlePotion(item);
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  return !map || map->CheckCanUsePotion();
}

void redraw() { tellHud(&HudPanel::OnItemsChanged); }
void flash(const Potions::Place& place) { UIClickEffManager::UIEffect_Circle(*place.cool.object().parent()); }
}  // namespace

void hud::SetMainPotion() {
  offeredItem = 0;
  redraw();
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
}

Potions::Place::Place(View* owner, const std::array<const char*, 8>& names, const SettingField& byItself,
                      const int& item)
    : picture(owner, names[0]),
      forbidden(owner, names[1]),
      automatic(owner, names[2]),
      cool(owner, names[3]),
      offered(owner, names[4]),
      count(owner, names[5]),
      seconds(owner, names[6]),
      glow(owner, names[7]),
      byItself(byItself),
      item(item) {}

Potions::Potions()
    : Hp(this,
         {"Image_HpPotion", "Image_NotHpPotion", "objHPAutoEff", "Image_HpCool", "Image_Select_Hp", "Text_HpPotion",
          "Text_HpCool", "Image_HPPotionEff"},
         Setting::HpPotion, GameMain::mainHpIndex),
      Mp(this,
         {"Image_MpPotion", "Image_NotMpPotion", "objMPAutoEff", "Image_MpCool", "Image_Select_Mp", "Text_MpPotion",
          "Text_MpCool", "Image_MPPotionEff"},
         Setting::MpPotion, GameMain::mainMpIndex) {}
void Potions::onBuilt() {
  followAlways(*this, GameMain::settingsChanged, [this] { OnItemsChanged(); });
}

void BaseScreenUI::SetMainPotionState(uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique);
  offeredItem = item && item.row->CheckCanPotionRegist() ? item.item->index : 0;
  redraw();
}
void BaseScreenUI::UseHpPotion() {
  if (auto* potions = panel<Potions>()) flash(potions->Hp);
}
void BaseScreenUI::UseMpPotion() {
  if (auto* potions = panel<Potions>()) flash(potions->Mp);
}

void Potions::OnMapEntered() {
  offeredItem = 0;
  OnItemsChanged();
}
void Potions::OnItemsChanged() { draw(Hp), draw(Mp); }

void Potions::draw(Place& place) {
  const auto* row = rowOf(place.item);
  const int held = place.item == 0 ? 0 : GameMain::GetInvenItemCount(place.item);
  place.picture.shown(place.item != 0);
  place.picture.sprite(row ? row->strItem_Sprite : fmt::format("ITEM{:05}", place.item));
  place.picture.color(held > 0 ? colors::white : Color{0.7f, 0.7f, 0.7f, 0.4f});
  place.glow.shown(held > 0);
  place.count = grouped(held);
  place.forbidden.shown(!mayDrinkHere(place.item));
  place.automatic.shown(place.byItself != 0);
  const auto* offered = rowOf(offeredItem);
  const auto kind = &place == &Hp ? ItemDetailType::HEALTHPOTION : ItemDetailType::MANAPOTION;
  place.offered.shown(offered && ItemDetailType(offered->iItem_DetailType) == kind);
}

void Potions::onFrame() {
  for (Place* place : {&Hp, &Mp}) {
    const GameMain::CoolDown cool = place->item == 0 ? GameMain::CoolDown{} : GameMain::coolDownOf(place->item);
    const float left = std::max(cool.own, cool.share);
    place->whole = left > 0 ? std::max(place->whole, left) : 0;
    place->cool.fill(left > 0 ? left / place->whole : 0);
    place->seconds = left > 0 ? coolText(left) : "";
  }
}

void Potions::tapped(Place& place) {
  if (place.offered.shown()) return NetworkMain::MainPotionRegist(offeredItem);
  place.byItself.set(place.byItself == 0);
  NetworkMain::SaveSetting();
  UISoundManager::StartSound(SoundType::자동사용);
}
