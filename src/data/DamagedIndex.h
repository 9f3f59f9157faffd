#pragma once
#include "data/TableRow.h"

// For log lines: every cell of the row, each followed by " / ".
inline std::string cellsText(const TableRow& r) { return replaced(r.text(), "\t", " / ") + " / "; }

// Some tables keep a row whose number can't be read and file it under 0.
inline int indexOrZero(TableRow& r) {
  const std::string_view text = r.take();
  if (const auto index = readNumber<int>(text)) return *index;
  Log::error("iArrNum : 0");
  Log::error("{}", cellsText(r));
  return 0;
}
