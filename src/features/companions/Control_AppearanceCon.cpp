#include "features/companions/Control_AppearanceCon.h"

#include "core/Jobs.h"
#include "core/Player.h"
#include "data/companions/TextData_TransformInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/ui/Taps.h"
#include "features/companions/Companions.h"
#include "net/Handler.h"
#include "net/packets/Transforms.h"
#include "ui/Helpers.h"
#include "world/effects/Strokes.h"
#include "world/sound/SoundService.h"

namespace {
std::string nameOfLooks(const CompanionKind& kind, int piece) {
  if (piece == ownBody && kind.type == GachaType::TRANSFORM && player::isHere()) {
    std::string job = GameMain::GetJobName_Bit(player::jobBit());
    while (job.ends_with(' ')) job.pop_back();
    return UIManager::RichTextColor(enum_TextColor::White, job + (player::isWoman() ? "(여)" : "(남)"));
  }
  const auto card = kind.cards().card(piece);
  return card ? colored(*card) : "";
}
}  // namespace

void Control_AppearanceCon::Open(const CompanionKind& kind) {
  kind_ = &kind;
  selected_ = 0;
  object().show();
  showWorn();
}
void Control_AppearanceCon::select(int piece) {
  selected_ = piece;
  Text_SelectedTransformSkinName = nameOfLooks(*kind_, piece);
  const auto traits = kind_->traits(piece);
  Image_appearance->show(traits.modelType, traits.model);
  const int grade = kind_->cards().grade(piece);
  Image_SuhoGrade.sprite(items().GetBackGround_SpriteString_Rank(grade));
  const float light = grade == 1 ? 0.4f : 1;  // white would outshine the rare ones
  Image_HighLight.object().get<Strokes>()->tint = items().GetColorWithRank(grade).withAlpha(light);
  showWorn();
}
void Control_AppearanceCon::showWorn() {
  if (!kind_) return;
  const int worn = kind_->worn(), shows = worn != 0 ? worn : kind_->inUse();
  Text_CurrentTransformSkinName = shows != 0 ? nameOfLooks(*kind_, shows) : kind_->none;
  const bool takesOff = worn != 0 && worn == selected_;
  if (CurrentSkinBtn.shown() != takesOff) Taps::changes(object());  // a second tap would undo what the first has done
  CurrentSkinBtn.shown(takesOff);
  Button_Wear.dimmed(selected_ != ownBody && kind_->cards().held(selected_) == 0);  // a tap says why
}
void Control_AppearanceCon::ClickEquipSkin() {
  if (selected_ != 0) NetworkMain::SendSkinEquip(int(kind_->number), selected_);
}
void Control_AppearanceCon::ClickDequipSkin() {
  if (kind_->worn() != 0) NetworkMain::SendSkinEquip(int(kind_->number), 0);
}

void NetworkMain::SendSkinEquip(int iType, int iSkinIndex) {
  Log::log("CP_SKIN_EQUIP");
  request(UILock::SkinChange, CP_SKIN_EQUIP{.i32Type = iType, .i32Index = iSkinIndex});
}

namespace {
void ReceiveSkinChange(const SP_SKIN_EQUIP& answer) {
  if (failed(answer.i32Result)) return;
  if (answer.i32Index != 0) GameMain::SoundEffect("Sound_UI_Check", false, true);
  const bool ofBeast = answer.i32Type == int(enum_SinsungType::Sinsu);
  (ofBeast ? GameMain::_iSinsu_SkinIndex : GameMain::_iTransform_SkinIndex) = answer.i32Index;
  companions::changed.tell();
}
const net::Reply onSkin(ReceiveSkinChange);
}  // namespace
