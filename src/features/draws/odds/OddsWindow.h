#pragma once
#include "features/draws/Kinds.h"
#include "ui/Helpers.h"

const CardKind& kindInOdds(int iGacha_Type);  // as the table of draws numbers them

// What can come of something, and how often: pages at the left, the grades of a page above its list. Whoever discloses
// chances makes this value out of his table; what he leaves out doesn't show.
struct Odds {
  struct Line {
    std::string what, chance;
    std::optional<Color> color = {};  // otherwise the texts bring their own
  };
  struct Grade {
    std::string name, chance;
    std::vector<Line> lines;
  };
  struct Page {
    std::string name;
    std::vector<Grade> grades;
  };
  std::string title;  // empty: the layout's own
  std::vector<Page> pages;
};

class Listitem_Probablity : public ListItem {
 public:
  WIDGETS(Text_Ablilty, Text_Probablity)
  Vec2 ownSize() const override { return {700, 60}; }
};

class OddsWindow : public UICon {
 public:
  Widget _Text_Title{this, "_Text_Title", Widget::Optional};
  // Pages and grades have their nodes only where there are several.
  class Nodes {
   public:
    Nodes(View* owner, const char* name, int count);
    Widget* operator[](size_t i) { return all_[i] ? &*all_[i] : nullptr; }
    size_t size() const { return all_.size(); }

   private:
    std::vector<std::optional<Widget>> all_;
  };
  Nodes SubTab{this, "SubTab", 8}, _Text_SubTabList{this, "_Text_SubTabList", 8},
      _Obj_SubTab_Selected{this, "_Obj_SubTab_Selected", 8};
  Nodes _Obj_RankTab{this, "_Obj_RankTab", 6}, _Obj_RankTab_Selected{this, "_Obj_RankTab_Selected", 6},
      _Text_RankType{this, "_Text_RankType", 6}, _Text_RankProb{this, "_Text_RankProb", 6};
  Rows<Listitem_Probablity> infinitScroll{this, "infinitScroll"};
  CLICKS(ClickSubTab, ClickRankTab)

  void show(Odds odds, size_t page = 0);  // nothing to show: it stays closed
  virtual void ClickSubTab(int page);
  void ClickRankTab(int grade);
  void onBuilt() override;

 private:
  Odds odds_;
  size_t page_ = 0, grade_ = 0;
};

std::string percent(double part, int decimals);  // of 1
std::string gradeColored(int grade, std::string_view text);
