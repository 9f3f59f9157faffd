#pragma once
#include "features/draws/CardIcon.h"
#include "features/draws/synthesis/SynthesisFailReward.h"
#include "features/draws/synthesis/SynthesisPages.h"

namespace draws {
// The answer to an order, whatever shows by then: the copies are gone or come back, and the new pieces are shown. Why
// an order was refused is told by its handler, or not at all.
void combined(GachaType type, int result, std::span<const int> pieces);
}  // namespace draws

// A seat; a tap takes its piece out.
class ListItem_Synthesis : public View {
 public:
  Child<CardIcon> Icon{this, "CardIcon"};
  CLICKS(ClickListItem)
  int iSeat = 0;
  void ClickListItem();
  Vec2 ownSize() const override { return {170, 240}; }
};

// Four copies of one grade become a new piece. A screen says which kind, and how the order is sent:
//   class SuhoSynthesisCon : public SynthesisPanel {
//     SuhoSynthesisCon() : SynthesisPanel(GachaType::SUHO) {}
//     void send(std::span<const int> order) override { NetworkMain::SinSu_Combine(order, 1); }
//   };
//   … and the reply's handler: draws::combined(GachaType::SUHO, reply.iResult, reply.iResultSinSu);
// The list beside it gives what is tapped to add(), shows spare() copies and draws itself anew when told.
class SynthesisPanel : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  explicit SynthesisPanel(GachaType type) : made(cardKind(type)) {}
  WIDGETS(Text_ResultCnt, Text_Cost, Image_Cost, Button_SynthesisTry, Button_PageDown, Button_PageUp, _AutoEquipBtnCool,
          _SynthesisEff)
  Widget Button_Reset{this, "Button_Reset", Widget::Optional};
  Widgets _List_MaterialCountText{this, "_List_MaterialCountText", 5};
  Children<ListItem_Synthesis> listItem_Synthesis{this, "listItem_Synthesis", 4};
  Child<SynthesisFailReward> Control_SynthesisBouns{this, "Control_SynthesisBouns"};
  CLICKS(AutoAddPageData, ClickResetCombine, ClickSynthesis, ClickSynthesisRate, PageUpAndDown)

  // --- what differs
  virtual std::string ofGrade(int grade, int results) const;  // tells how many pieces its copies make
  virtual void send(std::span<const int> order) = 0;
  virtual bool takes(int piece) const { return true; }  // can this one be combined at all?
  virtual void ClickSynthesis() { Synthesis(); }        // one that asks first does so here
  int rarestFilled = 5;                                 // automatically; rarer ones go in by hand
  bool waitsForMoney = true;                            // its button does
  bool keepsRefused = false;                            // what was to be combined; others free it all
  double rests = 3;                                     // seconds between two automatic fillings
  bool shines = true;                                   // pieces that come into sight
  int grade = 0;                                        // of the list beside it; automatic filling keeps to it. 0: all
  std::function<void()> changed;                        // the list beside it shows other copies now

  void Open();  // with empty pages
  bool add(int piece);
  int spare(int piece) const { return made.spare(piece); }
  int results() const { return made.results(); }
  int grades() const { return made.grade(made.page()); }  // of what is in it; 0: nothing
  void take(int seat);
  void reset();  // all copies are free again
  void ClickResetCombine() { reset(); }
  void AutoAddPageData();
  void Synthesis();  // sends up to ten pages
  void PageUpAndDown(int step);
  void ClickSynthesisRate();

  std::string layoutName() const override { return "SynthesisPanel"; }
  void onBuilt() override;
  void onFrame() override;

 private:
  friend void draws::combined(GachaType, int, std::span<const int>);
  void draw(bool listToo = true);
  void drawPrice();
  void shine(size_t seat);
  void shine();  // the whole page
  SynthesisPages made;
  double filledAt_ = -100;
  bool covered_ = false;  // by what came out
};
