#include "data/interface/TextData_ShortcutInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_ShortcutInfo", TextData_ShortcutInfo, GetTextData_ShortcutInfo)

bool TextData_ShortcutInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRowsNoEnd, [&](TableRow& r) {
    if (r.cell(0).empty()) return;
    enum { Shortcut = 1, KeyName = 2, Header = 3 };
    switch (r.num(0)) {
      case Shortcut: {
        const auto keyCode = r.cell(2).empty() ? int16_t(0) : r.num<int16_t>(2);
        dicShortcutDefault.add(r.num(1), {r.num(1), keyCode, std::string(r.cell(3)), r.num(4)});
        break;
      }
      case KeyName: dicKeyCodeMapping.add(r.num<int16_t>(1), std::string(r.cell(2))); break;
      case Header: dicKeyHeaderMapping.add(r.num<int16_t>(1), std::string(r.cell(2))); break;
    }
  });
}
