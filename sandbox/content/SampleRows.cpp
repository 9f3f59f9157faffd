#include "sandbox/content/SampleRows.h"

#include <filesystem>

#include "engine/services/Files.h"
#include "engine/services/Folders.h"

namespace {
namespace fs = std::filesystem;

std::vector<std::string> split(std::string_view line, char by) {
  std::vector<std::string> cells;
  for (size_t from = 0; from <= line.size();) {
    const size_t end = std::min(line.find(by, from), line.size());
    cells.emplace_back(line.substr(from, end - from));
    from = end + 1;
  }
  return cells;
}
std::string contentOf(const fs::path& file) {
  return Files::read(fs::path(Folders::project()) / "sandbox/content" / file).value_or("");
}
}  // namespace

std::string SampleRow::text(const std::string& heading) const {
  const auto cell = cells.find(heading);
  return cell == cells.end() ? "" : cell->second;
}

std::vector<SampleRow> sampleRows(const std::string& table) {
  std::vector<SampleRow> rows;
  std::vector<std::string> headings;
  for (const std::string& line : split(contentOf("tables/" + table + ".txt"), '\n')) {
    if (line.empty()) continue;
    if (line[0] == ';') {
      headings = split(std::string_view(line).substr(1), '\t');
      continue;
    }
    const std::vector<std::string> cells = split(line, '\t');
    SampleRow& row = rows.emplace_back();
    for (size_t i = 0; i < std::min(cells.size(), headings.size()); ++i) row.cells.emplace(headings[i], cells[i]);
  }
  return rows;
}

std::string sampleText(const std::string& key) {
  static const auto texts = [] {
    std::map<std::string, std::string> all;
    for (const auto& file : fs::directory_iterator(fs::path(Folders::project()) / "sandbox/content/texts"))
      for (const std::string& line : split(Files::read(file.path()).value_or(""), '\n'))
        if (const auto cells = split(line, ','); cells.size() >= 4) all.emplace(cells[0], cells[3]);
    return all;
  }();
  const auto text = texts.find(key);
  return text == texts.end() ? key : text->second;
}
