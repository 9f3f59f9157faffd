#include "features/mapae/MapaeAppearanceCon.h"

#include "data/items/TextData_ItemInfo.h"
#include "features/guild/GuildMessages.h"
#include "ui/widgets/GuildMark.h"
#include "world/characters/Persona.h"
#include "world/objects/FieldMessages.h"
#include "world/objects/FieldObjectManage.h"

using namespace NetworkProcess;

void MapaeAppearanceCon::Open() {
  show();
  worn_ = GameMain::imapae_Skin;
  tablet_ = worn_ != 0 ? worn_ : tablets::inSlot(0);
  draw();
}
void MapaeAppearanceCon::pick(int tablet) {
  tablet_ = tablet;
  draw();
}
void MapaeAppearanceCon::draw() {
  const int before = std::exchange(worn_, GameMain::imapae_Skin);
  if (before != 0 && worn_ == 0) tablet_ = tablets::inSlot(0);  // his own horse again
  const auto* its = tablets::row(tablet_);
  Text_CurrentMapaeSkinName = its ? its->strMapae_Name : "";
  Text_CurrentMapaeSkinName.textColor(
      TextDataHolder::GetTextData_ItemInfo().GetItemColor(tablets::grade(tablet_), false));
  Image_MapaeAppearance->show(MODEL_TYPE::HORSE, its ? its->strMapae_Model : "");
  const bool worn = tablet_ != 0 && tablet_ == worn_;
  Btn_Equip.shown(its && !worn);
  Btn_Dequip.shown(worn);
  showFlag();
}
void MapaeAppearanceCon::showFlag() {
  constexpr int flags = 1 << 5;
  const auto* me = FieldObjectManage::me<Persona>();
  const bool flies = guild::mine() && me && me->isFlagOn;
  Img_CheckMark.shown(flies);
  Obj_MunpaFlagVisible.shown(guild::mine() && guild::levelRow(GameMain::munpa_Level).iMunpaLv_Function & flags);
  FlagHolder.shown(flies && tablet_ != 0);
  const int grade = tablets::grade(tablet_);
  const float size = grade > 4 ? 1.15f : grade > 2 ? 1 : 0.85f;  // as on the map
  FlagHolder.object().localScale = {size, size, 1};
  if (flies) GameMain::SetMunpaIcon(me->munpaInfo.MunpaSymbolInfo, Image_FlagMark, Image_FlagMarkBg);
}

void MapaeAppearanceCon::ClickEquipSkin() {
  if (tablet_ != 0) NetworkMain::RegistMapae(ENUM_MAPAE_EQUIP_SKIN, tablet_, 0);
}
void MapaeAppearanceCon::ClickDequipSkin() {
  if (GameMain::imapae_Skin != 0) NetworkMain::RegistMapae(ENUM_MAPAE_UNEQUIP_SKIN, 0, 0);
}
void MapaeAppearanceCon::ClickFlagVisible() { NetworkMain::SendHorseFlagAvailable(Img_CheckMark.shown() ? 0 : 1); }
