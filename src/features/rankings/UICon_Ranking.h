#pragma once
#include "engine/base/Listeners.h"
#include "ui/Helpers.h"

struct SP_RANKING;
struct _TextData_RankRewardInfo;

enum class RankType : int { POWER = 0, PVP = 1, SEASON = 2, Level = 3 };

// Somebody's place; 0: none.
struct RankData {
  int i32rank = 0, _i32lastrank = 0;
  CharId dwcharunique;
  std::string _wUserName, _wGuildName;
  int m_byJob = 0;
  int _i32score = 0, _i32lastscore = 0;
};
struct Ranking {
  RankData mine;
  std::vector<RankData> entries;  // in their order
};
namespace GameMain {
extern State<std::array<Ranking, 4>> rankings;  // as they came last
extern Listeners<> rankingsChanged;
}  // namespace GameMain
namespace NetworkProcess {
void SendRequestRanking(RankType type);
}

class ListItem_Rank : public ListItem {
 public:
  WIDGETS(_MyRankObject, Text_Rank, Text_Rank_Sub, _Contetns1, Text_Job, Text_Value, Text_Value_Sub, Text_Name)
  WIDGETS(_Contetns2, Text_Job2, Text_Value2, Text_Value_Sub2, Text_Previus_Value2, Text_Name2, Text_Munpa)
  Widget _Btn_RewardButton{this, "_Btn_RewardButton", Widget::Optional};
  CLICKS(RewardButtonClick)
  void SetData(RankType type, const RankData& data, bool counted = true);  // else his score isn't known
  void RewardButtonClick();
};

class ListItem_RankReward : public ListItem {
 public:
  WIDGETS(_RankText, _RewardText)
  void SetRankReward(const _TextData_RankRewardInfo& row);
};
class UICon_Confirm_RankingReward : public UICon {
 public:
  WIDGETS(_TitleText)
  Rows<ListItem_RankReward> _ListItem_RankReward{this, "_ListItem_RankReward"};
  using UICon::Open;
  void Open(RankType type);
};

// The best of the server: by power, in fights with others, of the season, by level.
class UICon_Ranking : public UICon {
 public:
  Widgets Text_MainTab{this, "Text_MainTab", 4}, Img_selected{this, "Img_selected", 4}, FieldName{this, "FieldName", 4};
  WIDGETS(Text_ValueField)
  Rows<ListItem_Rank> _InfinitScroll{this, "_InfinitScroll"};
  Child<ListItem_Rank> ListItem_Rank_My{this, "ListItem_Rank_My"};
  Child<UICon_Confirm_RankingReward> _UICon_Confirm_RankingReward{this, "_UICon_Confirm_RankingReward"};
  CLICKS_EACH(4, ClickMainTab)

  void onBuilt() override;
  void fill() override;
  void ClickMainTab(RankType tab);
  void SetRanking(RankType type);  // it has come
  void OpenRankingReward() { _UICon_Confirm_RankingReward->Open(rankType); }

 private:
  RankType rankType{};
  std::array<double, 4> next_{};  // when each may be asked for again
  Tabs tabs{Text_MainTab, Img_selected, {&FieldName[0], &FieldName[1], &FieldName[2], &FieldName[3]}};
};
