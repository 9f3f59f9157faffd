#include "features/inventory/older/ItemIcon.h"

#include "core/Items.h"
#include "core/Jobs.h"
#include "core/ServerTime.h"
#include "core/Skills.h"
#include "core/Texts.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/services/SimpleNamingCon.h"

namespace {
constexpr int lastWithJob = int(ItemEquipPos_New::ITEM_POS_GLOVE);

const char* jobPicture(int bits) {
  switch (bits) {
    case 1: return "Icon_Sword_S";
    case 2: return "Icon_Bow_S";
    case 4: return "Icon_Shaman_S";
    case 8: return "Icon_Priest_S";
    default: return nullptr;
  }
}
bool inQuickSlot(uint64_t unique) {
  const auto& slots = GameMain::quickSlotItem;
  return std::any_of(slots.begin(), slots.end(), [=](const auto& one) { return one.second.dwItem_Unique == unique; });
}
}  // namespace

void ItemIcon::onBuilt() {
  ItemIcon_New::onBuilt();
  for (Widget* mark : {&Image_Job, &Image_Quick, &Text_RemainT}) mark->hide();
}

void ItemIcon::SetItemIcon(const ItemLiveData_New* liveData, int iUIType, bool bBig) {
  ItemIcon_New::SetItemIcon(liveData, enum_ItemIcon_Type::Equip);
  marks(true, bBig);
  if (!LiveData) return;
  if (iUIType == WornMark) Image_Equip.hide();
  Image_Quick.shown(iUIType != QuickMark && inQuickSlot(unique()));
  constexpr int64_t minute = 60;
  const int64_t left = int64_t(LiveData->delTimeStemp) - GameMain::GetTImestampNowRealTime();
  Text_RemainT.shown(itemInfo->iItem_UsageType != 0 && left >= 0 && left / minute <= 60);
  Text_RemainT = std::to_string(left / minute) + tr("UI.Setting.Minute");
}
void ItemIcon::SetItemIcon(int index, int upOrCnt, bool bJob) {
  ItemIcon_New::SetItemIcon(index, false, upOrCnt);
  marks(bJob, false);
}
void ItemIcon::marks(bool job, bool big) {
  SpriteName.clear();
  Image_Quick.hide();
  Text_RemainT.hide();
  const bool marked =
      itemInfo && (big || (job && itemInfo->iItem_EquipLoc <= lastWithJob)) && itemInfo->iItem_EquipType == 0;
  const char* const picture = marked ? jobPicture(itemInfo->iItem_Job) : nullptr;
  Image_Job.shown(picture);
  if (picture) Image_Job.sprite(picture);
  if (marked) Image_NotWearable.shown(picture && !GameMain::CheckJobBit(itemInfo->iItem_Job));  // whatever his level
  if (big) Image_GradeBg.hide();
}
void ItemIcon::SetDirectly(const std::string& sprite, const std::string& text) {
  ItemIcon_New::SetDirectly(sprite, 0, AtlasType::SprietAtlas);
  marks(false, false);
  SpriteName = sprite;
  Text_Up = text;
}

void ItemIcon::ClickItemIcon() {
  SimpleNamingCon* tags = SimpleNamingCon::get();
  if (!tags) return;
  if (itemInfo)
    return LiveData ? tags->ClickItemIcon(unique(), object()) : tags->ClickItemIcon(itemInfo, false, object(), UpOrCnt);
  if (SpriteName == "Goods_00") tags->ClickPicture("엽전 " + Text_Up.text(), object());
  if (SpriteName == "Goods_01") tags->ClickPicture("다이아 " + Text_Up.text(), object());
}
