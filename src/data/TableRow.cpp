#include "data/TableRow.h"

#include "engine/content/Localization.h"

std::string translation(std::string_view key) {
  const std::string* text = Localization::find(key);
  return text ? *text : std::string(key);
}

std::string_view TableRow::cell(size_t at) const {
  failedAt_ = at;
  if (at >= cells_.size()) throw TableError(fmt::format("the row has only {} cells", cells_.size()));
  return cells_[at];
}

std::string TableRow::text() const { return std::string(whole_); }

void TableRow::failAt(size_t at, std::string_view text) const {
  failedAt_ = at;
  throw TableError(fmt::format("\"{}\" is no number that fits", text));
}

TableRow& TableRow::operator>>(TranslatedColumn column) {
  column.to = translation(take());
  if (column.lines) column.to = replaced(column.to, "|", "\n");
  return *this;
}

TableRows::TableRows(const Asset& asset, TableForm form) : name_(asset.name), rest_(asset.bytes), form_(form) {
  if (startsWith(rest_, "\xEF\xBB\xBF")) rest_.remove_prefix(3);
}

bool TableRows::nextLine(std::string_view& line) {
  while (!rest_.empty()) {
    size_t end = rest_.find('\n');
    if (form_.breakAtCr) end = std::min(end, rest_.substr(0, end).find('\r'));
    line = rest_.substr(0, end);
    row_.line_ = line_;
    if (end == std::string_view::npos) {
      rest_ = {};
    } else {
      line_ += rest_[end] == '\n';
      rest_.remove_prefix(end + 1);
    }
    // A text that kept the CR of its line end would match no key and no asset.
    if (!line.empty() && line.back() == '\r') line.remove_suffix(1);
    if (!line.empty()) return true;
  }
  return false;
}

bool TableRows::next() {
  if (row_.endsTable_) return ended_ = true, false;
  std::string_view line;
  while (nextLine(line)) {
    ++row_.number_;
    row_.whole_ = line;
    row_.next_ = row_.failedAt_ = 0;
    row_.cells_.clear();
    for (size_t end; (end = endOfPiece(line, '\t')) < line.size(); line.remove_prefix(end + 1))
      row_.cells_.push_back(line.substr(0, end));
    row_.cells_.push_back(line);

    const std::string_view first = row_.cells_[0];
    const size_t mark = endOfPiece(first, ';');
    if (form_.commentMarkLeads ? mark == 0 && !first.empty() : mark < first.size()) continue;
    if (row_.number_ <= form_.skipRows) continue;
    if (form_.endBelow != TableForm::NoEnd)
      if (const auto key = readNumber<int64_t>(first); key && *key < form_.endBelow) return ended_ = true, false;
    return true;
  }
  return false;
}

void TableRows::reportDamage(const std::exception& error) const {
  Log::error("{}, line {}, cell {}: {}; the row is left out", name_, row_.line_, row_.failedAt_, error.what());
}
