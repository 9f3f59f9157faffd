#pragma once
#include <map>
#include <string>
#include <vector>

// A row of a sample table, its cells by their headings.
struct SampleRow {
  std::map<std::string, std::string> cells;
  std::string text(const std::string& heading) const;  // empty where there is none
  int number(const std::string& heading) const { return std::atoi(text(heading).c_str()); }
};
std::vector<SampleRow> sampleRows(const std::string& table);
std::string sampleText(const std::string& key);  // in Korean; the key itself where there is none
