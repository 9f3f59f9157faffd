#pragma once
#include <span>

#include "features/draws/Kinds.h"
#include "ui/Helpers.h"

struct CombineData {
  size_t iArr = 0;  // the place
  int iCnt = 0;     // copies
  bool operator==(const CombineData&) const = default;
};

// Copies of up to four pieces, each in its place, that are combined on an older screen: every four become a new piece.
// A panel says which pieces can lie together, and shows them; the list beside it offers what is left.
class OlderSynthesis : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  static constexpr size_t slots = 4;
  static constexpr int forOne = 4;
  // `costOf` a new piece, by the grade of those that become it; `poor`: a text, or its key, for who can't pay.
  OlderSynthesis(GachaType type, int (*costOf)(int grade), const char* poor)
      : kind(cardKind(type)), costOf_(costOf), poor_(poor) {}
  WIDGETS(Button_CombineTry, Button_AutoRegist, Button_Type1_ProspectResult, Text_ResultCnt, Text_Cost)
  CLICKS(ClickCombine)

  const CardKind& kind;
  OrderedMap<int, CombineData> dicCombineMaterials;  // by piece
  void onBuilt() override;
  void CombineListInit();
  void HoldingsChanged();  // what he no longer has leaves its place
  void ClickCombine() { Combine(false); }
  void Combine(bool test);  // a test shows how it would come out, and asks nobody
  bool waits() const;       // for what comes of an order
  void CombineNetworkResult(int result, std::span<const int> Id);

 protected:
  // --- what differs
  virtual int atHand(int piece) const = 0;                  // copies that can be combined at all
  virtual std::optional<int> groupOf(int piece) const = 0;  // those of one can lie together; none: it isn't listed now
  virtual void showPlace(size_t place, int piece, int copies) = 0;  // piece 0: it is free
  virtual void showResults(int count) = 0;                          // so many come of it; the list changes, too
  virtual void send(std::span<const int> order) = 0;
  virtual void spend(int piece, int copies) { kind.change(piece, -copies); }
  virtual void waitsToBeKept() = 0;                 // a rare one that has come of it
  virtual void settled(bool goesOn) { showAll(); }  // goesOn: with what is still in
  virtual int mostResults() { return INT32_MAX; }

  // --- what is in

  void showAll();
  bool put(int piece);  // one more copy; false: there is none left, or no place
  void take(int piece);
  void fill();  // with the first group in the table that makes something
  int GetRemainMaterialCnt() const;
  int CombineGrade() const;  // -1: nothing is in

 private:
  struct Copies {
    int piece = 0, count = 0;
  };
  using Materials = OrderedMap<int, CombineData>;
  std::vector<int> together() const;
  Materials automatic();
  int64_t GetCombineCost() const;
  std::vector<Copies> takeOrder();
  int (*costOf_)(int grade);
  const char* poor_;
  std::vector<Copies> ordered_;
  double until_ = 0;  // no answer comes after this
};
