#include "ui/dialogs/ConfirmCon.h"

#include "core/Numbers.h"
#include "core/ServerTime.h"
#include "core/Texts.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "data/companions/TextData_TransformInfo.h"
#include "data/companions/TextData_ZodiacStoneInfo.h"
#include "data/growth/TextData_MapaeInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_ItemRedraw.h"
#include "net/NetworkMain.h"
#include "ui/framework/UILock.h"

namespace {
constexpr int mostRedraws = 5;
constexpr uint32_t day = 86400, longestOffer = 8 * day;
}  // namespace

std::string ConfirmCon::GetStat(std::span<const int> data, std::span<const int> dataValue) {
  std::string text;
  for (size_t i = 0; i < std::min(data.size(), dataValue.size()); ++i) {
    if (data[i] == 0) continue;
    const auto [name, value] = items().statAndValue(data[i], dataValue[i]);
    text += name + " " + value + "\n";
  }
  return text;
}

std::optional<ConfirmCon::Piece> ConfirmCon::piece() const {
  const int index = current.index;
  if (index == 0) return {};
  switch (current.type) {
    case ConfirmType::Sinsu:
      if (auto* row = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.find(index))
        return Piece{row->strSinSu_Name, row->strSinSu_Icon, current.effects, row->iSinSu_Class};
      return {};
    case ConfirmType::Transform:
      if (auto* row = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.find(index))
        return Piece{row->strTransform_Name, row->strTransform_Icon, current.effects, row->iTransform_Class};
      return {};
    case ConfirmType::ZodiacStone:
      if (auto* row = TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.find(index))
        return Piece{row->strZodiacName, row->strIconName, GetStat(row->iSetStatus, row->iSetStatus_Value),
                     row->iGrade};
      return {};
    default:
      if (auto* row = TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.find(index))
        return Piece{(*row)->strMapae_Name, (*row)->strMapae_Icon,
                     GetStat((*row)->iMapae_Stat, (*row)->iMapae_StatValue), (*row)->iMapae_Rank};
      return {};
  }
}

void ConfirmCon::SetInfo(const std::optional<RedrawPick>& pick) {
  InnerCon.shown(pick.has_value());
  NoneList.shown(!pick);
  cancelCalls("TimeProcess");
  if (!pick) return;
  current = *pick;
  if (const auto one = piece()) {
    const auto& items = TextDataHolder::GetTextData_ItemInfo();
    CurrentIcon.sprite(one->icon);
    CurrentBg.sprite(items.GetBackGround_SpriteString_Rank(one->grade));
    Text_Name = one->name;
    Text_Name.textColor(items.GetColorWithRank(one->grade));
    Image_HighLight.color(items.GetColorWithRank(one->grade));
    Text_Eff = one->effects;
  }
  UpdateUI();
}

void ConfirmCon::UpdateUI() {
  const STRUCT_REDRAWINFO* slot = nullptr;
  for (const STRUCT_REDRAWINFO& one : current.slots)
    if (one.iIndex != 0 && one.iIndex == current.DataKey) slot = &one;
  NoneList.shown(!slot);
  if (!slot) return allow(false);
  const auto costs = TextDataHolder::GetTextData_ItemRedraw()
                         .GetTextDataItemRedraw(int(current.type), slot->iItemIndex)
                         .iRedraw_ChangeCost;
  const int done = slot->iDrawCount;
  const bool possible = done >= 0 && done < mostRedraws && size_t(done) < costs.size();
  Text_Cost = possible ? grouped(costs[size_t(done)]) : "불가";
  Text_RedrawCnt =
      tr("UI.Redraw.RemainCount", {{"<RemainCount>", std::to_string(std::clamp(mostRedraws - done, 0, mostRedraws))}});
  allow(possible);
  Text_DueDate = "";
  if (possible) SetTime(uint32_t(slot->iTimestamp));
}
void ConfirmCon::allow(bool again) {
  Button_Redraw.interactable(again);
  Button_Redraw.sprite(again ? "UI_Btn2" : "UI_Btn1");
}

void ConfirmCon::SetTime(uint32_t uLimitT) {
  uLimitTime = uLimitT;
  callEvery("TimeProcess", 1, 1, [this] { TimeProcess(); });
  TimeProcess();
}
void ConfirmCon::TimeProcess() {
  const uint32_t remain = uLimitTime - GameMain::GetTImestampNowRealTime();  // of a time that has passed: far too long
  if (remain == 0 || remain >= longestOffer) return TimeOff();
  Text_DueDate = fmt::format("{}일 {}시간", remain / day, remain / 3600 % 24);
}
void ConfirmCon::TimeOff() {
  cancelCalls("TimeProcess");
  allow(false);
  Text_DueDate = tr("UI.Redraw.NotEnoughTimeForRedraw");
}

void ConfirmCon::decide(bool again) {
  if (current.type == ConfirmType::Mapae) return onTablet ? onTablet(again, current.DataKey, current.index) : void();
  Log::log("CP_REDRAW : {}", current.DataKey);
  NetworkMain::SendPacket(
      CP_REDRAW{.iActionType = again, .iType = int(current.type), .iRedrawUnique = current.DataKey});
  UIManager::UILock_On(UILock::EquipZodiacStone);
}
