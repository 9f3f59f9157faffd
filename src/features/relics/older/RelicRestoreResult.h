#pragma once
#include "features/relics/Relics.h"
#include "ui/Helpers.h"

enum class RelicResult { Restore, RestoreBack, Fail };  // RestoreBack: it was restored before

// How a restoring ended: on the part's slot it begins, then lights up in its grade's colour or fails. Then the player
// reads what it gives; until he does he can touch nothing.
class RelicRestoreResult : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(LockObject, EffRectTr)
  Widgets EffObjects{this, "EffObjects", 5};  // it begins; grades 1 to 3; it fails
  void SetResult(int _RelicPartsIndex, RelicResult _Result, SceneObject& _EffParent);
  std::function<void()> restored;  // the relic shows it now
  void onDisabled() override;
  static double lasts(int part, RelicResult result);  // the second light, in seconds

 private:
  Routine plays(int part, RelicResult result);
  void PrintResult(int part, RelicResult result);
  void light(size_t effect);
};

// What a part gives at a grade.
class RelicOpenEffConfirm : public UICon {
 public:
  Widgets Obj_Stats{this, "Obj_Stats", 3}, Text_StatName{this, "Text_StatName", 3},
      Text_StatCount{this, "Text_StatCount", 3};
  void OpenResult(int relicIdx, int result);  // of a grade that it can't reach: nothing
};
