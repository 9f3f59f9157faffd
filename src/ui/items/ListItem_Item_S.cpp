#include "ui/items/ListItem_Item_S.h"

#include "core/ItemChecks.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/Helpers.h"
#include "ui/framework/Markers.h"
#include "ui/widgets/Cooldowns.h"

void ListItem_Item_S::SetItem(const ItemLiveData_New* item, enum_ItemIcon_Type type) {
  itemIcon->SetItemIcon(item, type);
  UlDataKey = itemIcon->unique();
  showRemainTime();
  cooling_ = true;
  onFrame();
}

void ListItem_Item_S::ClickListItem() { above<UICon>(*this).ClickListItem(object()); }

// The item's own cool-down has the word, that of its group runs beside it.
void ListItem_Item_S::onFrame() {
  if (!cooling_) return;
  const GameMain::CoolDown left = itemIcon->LiveData ? GameMain::coolDownOf(itemIcon->index) : GameMain::CoolDown{};
  const float whole = itemIcon->itemInfo ? float(itemIcon->itemInfo->iItem_ReuseTime) / 1000 : 1;
  const auto show = [&](Widget& gauge, float seconds) {
    gauge.shown(seconds > 0);
    gauge.fill(seconds / std::max(whole, 0.001f));
  };
  show(_image_CoolTime_Own, left.own);
  show(_image_CoolTime_Share, left.share);
  const float seconds = left.own > 0 ? left.own : left.share;
  cooling_ = seconds > 0;
  _Text_Time = cooling_ && !Image_Selected.shown() ? coolText(seconds) : "";
}

std::string remainTimeText(uint32_t seconds) {
  constexpr uint32_t minute = 60, hour = 3600, day = 86400;
  if (seconds >= day) return {};
  if (seconds >= hour) return std::to_string(seconds / hour) + tr("UI.TEXT_HOUR");
  const std::string minutes = std::to_string(seconds / minute) + tr("UI.TEXT_MIN");
  if (seconds >= 10 * minute) return minutes;
  const std::string rest = std::to_string(seconds % minute) + tr("UI.TEXT_SEC");
  return seconds < minute ? rest : minutes + " " + rest;
}

void ListItem_Item_S::showRemainTime() {
  const bool expires = itemIcon->LiveData && itemIcon->itemInfo->iItem_UsageType != 0;
  _Text_RemainTime.shown(expires);
  if (!expires) return stopCountdown(_Text_RemainTime);
  const auto text = [this](uint32_t seconds) {
    const std::string left = Image_Selected.shown() ? "" : remainTimeText(seconds);  // there stands what a tap does
    _Text_RemainTime.shown(!left.empty());
    return left;
  };
  countdown(
      _Text_RemainTime, itemIcon->LiveData->delTimeStemp, [this] { _Text_RemainTime.hide(); }, text);
}
