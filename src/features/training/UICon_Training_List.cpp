#include "features/training/UICon_Training_List.h"

#include "core/Wallet.h"
#include "engine/base/Clock.h"
#include "features/warps/Warps.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "world/control/PlayerControl.h"

SCREEN(UICon_Training_List, UICon_Training_List, Small, UIMiddle, 0)

using training::rowOf;

// --- the list

void ListItem_TrainingCenter::show(const training::Row& row, const training::Listed& ground) {
  DataKey = ground.Int32_Training_Index;
  showGround(row, ground);
  Image_TrainingCenter_Inuse.shown(ground.Boolean_Training_Inuse);
  Image_TrainingCenter_OwnerBangPa_Mark.shown(training::hasOwner(ground));
  const uint32_t grade = ground.UInt32_Training_Grade;
  Text_TrainingCenter_Grade =
      grade ? std::to_string(grade) + tr("UI.TRAINING.LIST.LEVEL") : tr("UI.TRAINING.LIST.LEVEL.1");
  Text_TrainingCenter_AuctionState = training::phaseOf(ground) == TrainingAuction::None ? training::auctionDay(ground)
                                     : ground.Boolean_Training_AuctionParticipate
                                         ? tr("UI.TRAINING.LIST.EXCHANGEING.TYPE1")
                                         : tr("UI.TRAINING.LIST.EXCHANGEING.TYPE2");
}
void ListItem_TrainingCenter::ClickDetail() { above<UICon_Training_List>(*this).ClickDetail(int(DataKey)); }

void UICon_Training_List::onBuilt() {
  ListItem_TrainingCenter.fill([this](auto& line, int i) {
    const training::Listed& ground = grounds_[size_t(i)];
    line.show(*rowOf(ground.Int32_Training_Index), ground);
  });
}
void UICon_Training_List::fill() {
  Control_Training_Detail->object().hide();
  grounds_.clear();
  ListItem_TrainingCenter.count(0);
  Boolean_ListUpdate = false;
  Int32_CurSort = 0;
  GetList();
}
void UICon_Training_List::GetList() {
  const bool known = !TextDataHolder::GetTextData_TrainingCenter().m_dicData_TrainingCenterList.empty();
  known&& Clock::realTime() <= Single_ListDataTime ? ListSort(Int32_CurSort) : NetworkMain::Training_List();
}
void UICon_Training_List::GetListResult() {
  constexpr double fresh = 10;
  if (TextDataHolder::GetTextData_TrainingCenter().m_dicData_TrainingCenterList.empty()) return Close();
  Single_ListDataTime = Clock::realTime() + fresh;
  ListSort(Int32_CurSort);
}
void UICon_Training_List::ListUpdate() {
  if (!std::exchange(Boolean_ListUpdate, false)) return;
  Single_ListDataTime = 0;
  GetList();
}
void UICon_Training_List::ListSort(int index) {
  Int32_CurSort = index;
  for (size_t i = 0; i < Image_Sort.size(); ++i)
    Image_Sort[i].textColor(UIManager::GetColorByHexadecimal(int(i) == index ? "#FFFFFF" : "#646464"));
  grounds_.clear();
  for (const auto& [ground, its] : TextDataHolder::GetTextData_TrainingCenter().m_dicData_TrainingCenterList)
    if (rowOf(ground)) grounds_.push_back(its);
  std::stable_sort(grounds_.begin(), grounds_.end(),
                   [](const auto& a, const auto& b) { return a.UInt32_Training_Grade > b.UInt32_Training_Grade; });
  ListItem_TrainingCenter.keep(grounds_.size());
}
void UICon_Training_List::ClickDetail(int ground) {
  if (training::isListed(ground)) NetworkMain::Training_Detail(ground);
}

// --- one of them

void Control_Training_Detail::Open(int ground) {
  const training::Row* row = rowOf(ground);
  const training::Detail& its = training::detail();
  if (!row || its.Int32_Training_Index != ground) return;
  UICon::Open();
  Control_Training_Auction->object().hide();
  Int32_DetailTID = ground;
  showGround(*row, its);
  showStats(its);
  Image_TrainingCenter_Inuse.shown(its.Boolean_Training_Inuse);
  Text_TrainingCenter_Intro = its.String_Intro.empty() ? "없음" : its.String_Intro;
  const bool on = training::phaseOf(its) != TrainingAuction::None;
  Text_TrainingCenter_AuctionTime = on ? "00:00 ~ 20:00" : "";
  Text_TrainingCenter_AuctionTime.shown(on);
  Text_TrainingCenter_AuctionState = !on ? tr("UI.TRANING.AUCTION.DAY") + training::auctionDay(its)
                                     : its.Boolean_Training_AuctionParticipate
                                         ? UIManager::RichTextColor("#FFE872", tr("UI.TRANING.DETAIL.MSG.2"))
                                         : tr("UI.TRANING.DETAIL.MSG.3");
}
void Control_Training_Detail::Close() {
  above<UICon_Training_List>(*this).ListUpdate();
  UICon::Close();
}

void Control_Training_Detail::ClickWarp() {
  const training::Row* row = rowOf(Int32_DetailTID);
  if (!row) return;
  const auto answer = [ground = Int32_DetailTID](bool yes) {
    if (!yes) return;
    if (const int refusal = GameMain::TryWarp(0)) return GameMain::TryWarpErrorMsg(refusal);
    PlayerControl::ClearAllAction();
    NetworkMain::Training(TrainingAct::Warp, ground);
  };
  UIManager::ConfirmWin_Cost(tr("SYSTEM.WARP.COST"), row->Int32_Training_WarpCost, tr("SYSTEM.CURRENT.Coin"),
                             GameMain::money, Asker(*this).hears(answer),
                             tr("SYSTEM.LOCAL.MOVE", {{"<LOCAL_NAME>", row->String_Training_Name}}),
                             enum_CostType::Coin, enum_CostType::Coin);
}
void Control_Training_Detail::ClickAuctionInfo() {
  if (training::isListed(Int32_DetailTID)) NetworkMain::Training_Auction(Int32_DetailTID);
}
void Control_Training_Detail::GetAuctionInfoResult(int ground) {
  if (activeSelf() && ground == Int32_DetailTID) Control_Training_Auction->Open(ground);
}
