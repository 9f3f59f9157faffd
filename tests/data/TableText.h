#pragma once
#include "data/TableRow.h"

// A table's text as its asset: ReadTextData(tableText("1\t2\n")).
inline Asset tableText(std::string text, std::string name = "Table") {
  return {std::move(name), "text", std::move(text)};
}

// A table of its own, read from this text.
template <class Table>
Table readTable(std::string text) {
  Table table;
  table.ReadTextData(tableText(std::move(text)));
  return table;
}
