#pragma once
#include "features/training/Control_Training_Auction.h"
#include "features/training/GroundFace.h"
#include "ui/Helpers.h"

class ListItem_TrainingCenter : public GroundFace<ListItem> {
 public:
  WIDGETS(Image_TrainingCenter_Inuse, Text_TrainingCenter_AuctionState)
  CLICKS(ClickDetail)
  void show(const training::Row& row, const training::Listed& ground);
  void ClickDetail();
};

// A ground in full, over the list: the way there, and its auction.
class Control_Training_Detail : public GroundStats<GroundFace<UICon>> {
 public:
  Child<::Control_Training_Auction> Control_Training_Auction{this, "Control_Training_Auction"};
  WIDGETS(Image_TrainingCenter_Inuse, Text_TrainingCenter_Intro, Text_TrainingCenter_AuctionState,
          Text_TrainingCenter_AuctionTime)
  CLICKS(ClickWarp, ClickAuctionInfo)
  using UICon::Open;
  void Open(int ground);
  void Close() override;
  void ClickWarp();
  void ClickAuctionInfo();
  void GetAuctionInfoResult(int ground);

 private:
  int Int32_DetailTID = 0;
};

// All training grounds, the best first.
class UICon_Training_List : public UICon {
 public:
  Rows<::ListItem_TrainingCenter> ListItem_TrainingCenter{this, "ListItem_TrainingCenter"};
  Widgets Image_Sort{this, "Image_Sort", 4};
  Child<::Control_Training_Detail> Control_Training_Detail{this, "Control_Training_Detail"};
  CLICKS_EACH(4, ListSort)

  void onBuilt() override;
  void fill() override;
  void GetListResult();
  void ListSort(int index);  // marks a heading; the order stays
  void ClickDetail(int ground);
  void GetDetailResult(int ground) { Control_Training_Detail->Open(ground); }
  void outdate() { Boolean_ListUpdate = true; }  // an auction has gone on
  void ListUpdate();

 private:
  void GetList();
  std::vector<training::Listed> grounds_;
  bool Boolean_ListUpdate = false;
  double Single_ListDataTime = 0;  // until then the list is fresh
  int Int32_CurSort = 0;
};
