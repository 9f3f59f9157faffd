#include "features/guild/marks/ReadyMarks.h"

#include "data/guild/TextData_MunpaMarkPreset.h"
#include "ui/widgets/GuildMark.h"

namespace {
const auto& presets() { return TextDataHolder::GetTextData_MunpaMarkPreset().m_dicTextData_MunpaMarkPresetInfo; }
}  // namespace

stMunpaSymbolInfo ReadyMarks::at(int mark) {
  const _TextData_MunpaMarkPreset& row = presets().at(mark);
  return {._i32SymbolIndex = row.strInnerImage,
          ._i32borderIndex = row.strOutlineImage,
          ._i32Color = row.iInnerColorCode,
          ._i32borderColor = row.iOutlineColorCode};
}
void ReadyMarks::offer(std::function<void(int)> picked) {
  picked_ = std::move(picked);
  fill([this](ListItem_Munpa_Mark& row, int i) {
    const int mark = std::next(presets().begin(), i)->first;
    row.DataKey = mark;
    row.picked = picked_;
    GameMain::SetMunpaIcon(at(mark), row.Image_Mark, row.Image_MarkOutline);
  });
}
void ReadyMarks::pickFirst() {
  count(presets().size());
  if (!presets().empty()) picked_(presets().begin()->first);
}
