#include "features/inventory/older/ItemIcon.h"

#include "core/Items.h"
#include "core/Jobs.h"
#include "core/Player.h"
#include "core/ServerTime.h"
#include "core/Skills.h"
#include "core/Texts.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/services/SimpleNamingCon.h"

namespace {
const char* jobPicture(int bits) {  // of what is for one job alone
  switch (bits) {
    case 1: return "Icon_Sword_S";
    case 2: return "Icon_Bow_S";
    case 4: return "Icon_Shaman_S";
    case 8: return "Icon_Priest_S";
    case 16: return "Job_Doctor";
    default: return nullptr;
  }
}
bool inQuickSlot(uint64_t unique) {
  const auto& slots = GameMain::quickSlotItem;
  return unique &&
         std::any_of(slots.begin(), slots.end(), [=](const auto& one) { return one.second.dwItem_Unique == unique; });
}
bool isPotion(const _TextData_ItemInfo_New& row) {
  const ItemDetailType type{row.iItem_DetailType};
  return type == ItemDetailType::HEALTHPOTION || type == ItemDetailType::MANAPOTION;
}
}  // namespace

void ItemIcon::onBuilt() {
  ItemIcon_New::onBuilt();
  for (Widget* mark : {&Image_Job, &Image_Quick, &Text_RemainT}) mark->hide();
}
void ItemIcon::Init() {
  ItemIcon_New::Init();
  Image_GradeBg.hide();
  drawJob(false, false);
}

void ItemIcon::SetItemIcon(const ItemLiveData_New* liveData, int iUIType, bool bBig) {
  ItemIcon_New::SetItemIcon(liveData, enum_ItemIcon_Type::Equip);
  drawJob(true, bBig);
  if (!LiveData) return;
  _SimplePresetIcon.hide();  // the set that is worn alone counts here
  if (iUIType == WornMark) Image_Equip.hide();
  Image_Quick.shown(iUIType != QuickMark && inQuickSlot(unique()));
  drawTime();
}
void ItemIcon::SetItemIcon(uint64_t keyUnique) { SetItemIcon(GameMain::owned(keyUnique).item, Nothing, false); }
void ItemIcon::SetItemIcon(int index, int upOrCnt, bool bJob) {
  ItemIcon_New::SetItemIcon(index, false, upOrCnt);
  if (itemInfo) Image_NotWearable.shown(isPotion(*itemInfo) && player::level() < itemInfo->iItem_UseLimitLevel);
  drawJob(bJob, false);
}

void ItemIcon::drawJob(bool job, bool big) {
  constexpr int lastWithJob = int(ItemEquipPos_New::ITEM_POS_GLOVE);
  SpriteName.clear();
  Image_Quick.hide();
  Text_RemainT.hide();
  const bool equips = itemInfo && itemInfo->iItem_EquipType == int(enum_Item_EquipType::Equip);
  if (itemInfo && !equips && UpOrCnt > 0) Text_Up = UpOrCnt;  // to the last one
  const bool marked = itemInfo && (big || (job && equips && itemInfo->iItem_EquipLoc <= lastWithJob));
  const char* const picture = marked ? jobPicture(itemInfo->iItem_Job) : nullptr;
  Image_Job.shown(picture);
  if (picture) Image_Job.sprite(picture);
  if (marked) Image_NotWearable.shown(picture && !GameMain::CheckJobBit(itemInfo->iItem_Job));  // whatever his level
  if (itemInfo) frame(*this);
  if (big) Image_GradeBg.hide();
}
void ItemIcon::levelRose() {
  if (!Image_Job.shown()) ItemIcon_New::levelRose();  // another job's stays red
}
void ItemIcon::frame(ItemIcon_New& icon) {
  const int grade = icon.itemInfo->iItem_ItemRank;
  icon.SetGradeBg(grade);
  icon.Image_GradeBg.shown(grade != int(enum_ItemRank_Vovadu::Cash));
  icon._Eff_TranscendenceItem.hide();
}
void ItemIcon::drawTime() {
  constexpr int64_t minute = 60;
  const int64_t left = int64_t(LiveData->delTimeStemp) - GameMain::GetTImestampNowRealTime();
  Text_RemainT.shown(itemInfo->iItem_UsageType != 0 && left >= 0 && left / minute <= 60);
  Text_RemainT = std::to_string(left / minute) + tr("UI.Setting.Minute");
}

void ItemIcon::SetDirectly(const std::string& sprite, const std::string& text) {
  const char* const diamonds = "Goods_02";  // what was theirs is the silver's today
  ItemIcon_New::SetDirectly(sprite == "Goods_01" ? diamonds : sprite, 0, AtlasType::BundleUIAtlas);
  SetGradeBg(1);  // it may have shown a rare item
  drawJob(false, false);
  SpriteName = sprite;
  Text_Up = text;
}

void ItemIcon::ClickItemIcon() {
  SimpleNamingCon* tags = SimpleNamingCon::get();
  if (!tags) return;
  if (itemInfo) return tags->ClickItemIcon(itemInfo, boundType, object(), UpOrCnt);  // it may lie in the storage
  if (SpriteName == "Goods_00") tags->ClickPicture("엽전 " + Text_Up.text(), object());
  if (SpriteName == "Goods_01") tags->ClickPicture("다이아 " + Text_Up.text(), object());
}
