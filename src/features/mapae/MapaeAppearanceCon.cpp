#include "features/mapae/MapaeAppearanceCon.h"

#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Sprites.h"
#include "engine/ui/Taps.h"
#include "features/guild/GuildMessages.h"
#include "ui/widgets/GuildMark.h"
#include "world/characters/Persona.h"
#include "world/look/FlagLook.h"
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
  if (Btn_Dequip.shown() != worn) Taps::changes(object());  // a second tap would undo what the first has done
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

void MapaeAppearanceCon::onBuilt() {
  const std::shared_ptr<Picture>& cloth = FlagLook::banner().picture;
  const float wide = float(cloth->width) / float(FlagFold.size());
  for (size_t i = 0; i < FlagFold.size(); ++i) {
    const std::string name = fmt::format("FlagFold{}", i);
    Sprites::add("FlagFolds",
                 {.name = name, .picture = cloth, .part = {wide * float(i), 0, wide, float(cloth->height)}});
    FlagFold[i].sprite(name);
  }
}
// As on the map the flag stands behind the saddle and flies backwards, wildly while the horse moves.
void MapaeAppearanceCon::onFrame() {
  if (!FlagHolder.shown()) return;
  constexpr float fromMiddle = 141, tall = 440, middle = 50, markAt = 175;
  const float back = -std::sin(Image_MapaeAppearance->turned() * degreesToRadians);
  const float wide = 0.42f * tall * std::copysign(std::max(std::abs(back), 0.4f), back);
  const float rim = wide > 0 ? 0.1f : 0.03f;  // clear in the picture, on its two sides
  wind_ = lerp(wind_, Image_MapaeAppearance->moves() ? 16.0f : 6.0f, clamp01(3 * Clock::frameTime()));
  const float turn = float(std::fmod(Clock::gameTime() * 6, double(fullTurn)));
  const auto wave = [&](float part) { return wind_ * part * std::sin(turn - 4 * part); };
  FlagHolder.object().placement.position.x = fromMiddle * back;
  for (size_t i = 0; i < FlagFold.size(); ++i) {
    const float each = 1 / float(FlagFold.size()), fromLeft = (float(i) + 0.5f) * each;
    const float part = wide > 0 ? fromLeft : 1 - fromLeft;
    Placement& fold = FlagFold[i].object().placement;
    fold.position = {wide * (part - rim), middle + wave(part)};
    fold.size = {std::abs(wide) * each + 1, tall};
  }
  for (Widget* mark : {&Image_FlagMarkBg, &Image_FlagMark}) {
    mark->object().placement.position = {wide * 0.43f, markAt + wave(0.5f)};
    mark->object().localScale.x = std::abs(wide) / (0.42f * tall);
  }
}

void MapaeAppearanceCon::ClickEquipSkin() {
  if (tablet_ != 0) NetworkMain::RegistMapae(ENUM_MAPAE_EQUIP_SKIN, tablet_, 0);
}
void MapaeAppearanceCon::ClickDequipSkin() {
  if (GameMain::imapae_Skin != 0) NetworkMain::RegistMapae(ENUM_MAPAE_UNEQUIP_SKIN, 0, 0);
}
void MapaeAppearanceCon::ClickFlagVisible() { NetworkMain::SendHorseFlagAvailable(Img_CheckMark.shown() ? 0 : 1); }
