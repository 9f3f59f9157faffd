#include "features/meridians/UICon_CS_GyeongMaek.h"

#include "core/Skills.h"
#include "data/growth/TextData_GyeongMaekInfo.h"
#include "features/meridians/Meridians.h"
#include "ui/dialogs/Questions.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

SCREEN(UICon_CS_GyeongMaek, UICon_CS_GyeongMaek, Small, UIMiddle, 0)

namespace {
const TextData_GyeongMaekInfo& table() { return TextDataHolder::GetTextData_GyeongMaekInfo(); }

// The first node that names a condition names it for its page.
bool meetsCondition(int main, int sub) {
  enum { Title = 1, Skill = 2 };
  for (const auto& [index, node] : table().m_dicTextData_GyeongMaekInfo) {
    if (node.GyMk_HighGroup != main || node.GyMk_LowGroup != sub) continue;
    if (node.iConditionType == 0 || node.iConditionValue == 0) continue;
    if (node.iConditionType == Skill) return GameMain::holdSkill.contains(node.iConditionValue);
    const PC* me = FieldObjectManage::myPC.get();
    return node.iConditionType != Title || (me && me->myunghoindex >= node.iConditionValue);
  }
  return true;
}

bool canBeCompleted(int position, const GyeongMaekData& page) {
  constexpr int nodes = 20;
  const int code = table().FindGyeongMaekAttain(position), main = code / 10, sub = code % 10;
  if (code < 0 || main == 3 || main == 5 || page.iGyeongMaek_OpenCount == nodes) return false;
  return table().GyeongMaekDic_ContainCheck(main, sub) && meetsCondition(main, sub);
}

std::string nameOf(int code) {
  const int main = code / 10, sub = code % 10;
  return main < 7 && sub < 4 ? tr("UI.GyeongMaek.Tap." + std::to_string(8 + 4 * main + sub)) : "";
}
}  // namespace

void ListItem_CSItem_GyeongMaek::ClickItem() { above<UICon_CS_GyeongMaek>(*this)._List_CS_GyeongMaek.choose(DataKey); }

void UICon_CS_GyeongMaek::onBuilt() {
  _List_CS_GyeongMaek.fill([this](ListItem_CSItem_GyeongMaek& row, int i) {
    row.DataKey = pages_[size_t(i)];
    row._Text_Name = nameOf(pages_[size_t(i)]);
  });
}
void UICon_CS_GyeongMaek::fill() {
  pages_.clear();
  for (const auto& [position, page] : GameMain::dic_GyeongMaek)
    if (canBeCompleted(position, page)) pages_.push_back(table().FindGyeongMaekAttain(position));
  _List_CS_GyeongMaek.choose({});
  _List_CS_GyeongMaek.count(pages_.size());
  _Obj_NoneList_.shown(pages_.empty());
}
void UICon_CS_GyeongMaek::ClickRestore() {
  const auto chosen = _List_CS_GyeongMaek.chosen();
  if (!chosen) return toast(tr("UI.CSCOUPON.GYEONGMAEK.SELECT"));
  ask(*this, {.text = tr("UI.CSCOUPON.GYEONGMAEK.CONFIRM"), .title = tr("UI.CSCOUPON.GYEONGMAEK")},
      std::function<void()>([page = int(*chosen)] { NetworkMain::SendGyeongMaekOpen(100, page / 10, page % 10); }));
}
