#pragma once
#include "engine/Precompiled.h"
#include "engine/base/FromChars.h"
#include "engine/base/TextUnits.h"
#include "engine/content/ContentPackage.h"

// How to add a table, here the shop's automatic purchases (src/data/shop/TextData_AutoShopInfo.{h,cpp}):
//  1. .h: the row `_TextData_X`, the table `TextData_X` with its map and `bool ReadTextData(const Asset& asset)`, and
//     `namespace TextDataHolder { TextData_X& GetTextData_X(); }`.
//  2. .cpp: ReadTextData is one eachRow(asset, form, [&](TableRow& r) { … }); r >> takes the cells from left to right.
//  3. .cpp: TABLE("Vovadu_X", TextData_X, GetTextData_X) registers it (TableRegistry.h). There is nothing else to edit.
//     Where it also holds what the server tells of the player, `void forgetPlayer()` clears that.
//  4. sandbox/content/tables/Vovadu_X.txt: its sample rows; their texts go into a file of sandbox/content/texts/.
//  5. tests/data/: what the table answers, where that is more than its cells.

// How a table's rows are told apart.
struct TableForm {
  static constexpr int64_t NoEnd = std::numeric_limits<int64_t>::min();
  bool breakAtCr = false;         // rows end at each CR too
  int64_t endBelow = 0;           // a first cell below this number ends the table
  int skipRows = 0;               // headings without a comment mark
  bool commentMarkLeads = false;  // only a leading ";" makes a comment, elsewhere in the first cell it is text
};
inline constexpr TableForm LfRows{}, CrLfRows{.breakAtCr = true};
inline constexpr TableForm LfRowsNoEnd{.endBelow = TableForm::NoEnd};
inline constexpr TableForm CrLfRowsNoEnd{.breakAtCr = true, .endBelow = TableForm::NoEnd};

// What makes a row useless. Only that row is lost.
struct TableError : Failure {
  using Failure::Failure;
};

// Blanks around the number and a leading "+" are fine; no number, or one out of T's range, is none.
template <class T>
std::optional<T> readNumber(std::string_view text) {
  const auto whole = [](std::string_view digits) -> std::optional<T> {
    T value{};
    const auto [end, error] = fromChars(digits.data(), digits.data() + digits.size(), value);
    if (error != std::errc{} || end != digits.data() + digits.size()) return {};
    if constexpr (std::is_floating_point_v<T>)
      if (!std::isfinite(value)) return {};
    return value;
  };
  if (const auto number = whole(text)) return number;  // nearly every cell is nothing but its number
  text = trimmed(text);
  if (text.size() > 1 && text[0] == '+' && text[1] != '-') text.remove_prefix(1);
  return whole(text);
}
template <class T>
T numberOr(std::string_view text, T otherwise) {
  return readNumber<T>(text).value_or(otherwise);
}

// Cells are a few characters long: a plain loop is faster there than the library's search.
inline size_t endOfPiece(std::string_view text, char separator) {
  size_t at = 0;
  while (at < text.size() && text[at] != separator) ++at;
  return at;
}

enum class BadPiece { Fail, Skip };
template <class T = int>
std::vector<T> readNumbers(std::string_view text, std::string_view separator = "/", BadPiece bad = BadPiece::Fail) {
  std::vector<T> numbers;
  for (std::string_view rest = text;;) {
    const size_t end =
        separator.size() == 1 ? endOfPiece(rest, separator[0]) : std::min(rest.find(separator), rest.size());
    const std::string_view piece = rest.substr(0, end);
    if (const auto number = readNumber<T>(piece))
      numbers.push_back(*number);
    else if (bad == BadPiece::Fail)
      throw TableError(fmt::format("\"{}\" is no number of the list \"{}\"", piece, text));
    if (end == rest.size()) break;
    rest.remove_prefix(end + separator.size());
  }
  return numbers;
}

std::string translation(std::string_view key);  // the key itself when it has none

// Columns that are more than a number or a plain text: r >> translated(x.name) >> list(x.items, ",").
struct TranslatedColumn {
  std::string& to;
  bool lines;
};
struct LinesColumn {
  std::string& to;
};
struct TrimmedColumn {
  std::string& to;
};
struct NotZeroColumn {
  bool& to;
};
template <class T>
struct ListColumn {
  std::vector<T>& to;
  std::string_view separator;
  BadPiece bad;
};
template <class T>
struct OptionalColumn {
  T& to;
  T otherwise;
};

inline TranslatedColumn translated(std::string& to) { return {to, false}; }
inline TranslatedColumn translatedLines(std::string& to) { return {to, true}; }  // each "|" breaks the line
inline LinesColumn lines(std::string& to) { return {to}; }                       // the same without translation
inline TrimmedColumn trimmedText(std::string& to) { return {to}; }
inline NotZeroColumn notZero(bool& to) { return {to}; }  // a plain bool is true only at 1
template <class T>
ListColumn<T> list(std::vector<T>& to, std::string_view separator = "/", BadPiece bad = BadPiece::Fail) {
  return {to, separator, bad};
}
template <class T>
OptionalColumn<T> optionally(T& to, std::type_identity_t<T> otherwise = {}) {
  return {to, otherwise};
}  // missing or malformed

class TableRow {
 public:
  size_t size() const { return cells_.size(); }
  bool more() const { return next_ < cells_.size(); }
  size_t next() const { return next_; }
  int line() const { return line_; }      // in the file, from 1
  int number() const { return number_; }  // among the rows that aren't empty, comments included, from 1
  std::string text() const;               // the whole row

  std::string_view cell(size_t at) const;  // fails when the row is too short
  std::string_view cellOr(size_t at, std::string_view otherwise = {}) const {
    return at < cells_.size() ? cells_[at] : otherwise;
  }
  template <class T = int>
  T num(size_t at) const {
    const std::string_view text = cell(at);
    if (const auto number = readNumber<T>(text)) return *number;
    failAt(at, text);
  }
  template <class T = int>
  T numOr(size_t at, T otherwise) const {
    return numberOr<T>(cellOr(at), otherwise);
  }

  TableRow& skip(size_t count = 1) { return next_ += count, *this; }
  TableRow& to(size_t cell) { return next_ = cell, *this; }
  std::string_view take() { return cell(next_++); }

  template <class T>
  TableRow& operator>>(T& to) {
    if constexpr (std::is_same_v<T, bool>)
      to = num<int64_t>(next_) == 1;
    else if constexpr (std::is_enum_v<T>)
      to = T(num<std::underlying_type_t<T>>(next_));
    else if constexpr (std::is_arithmetic_v<T>)
      to = num<T>(next_);
    else
      to = T(cell(next_));
    ++next_;
    return *this;
  }
  template <class T>
  TableRow& operator>>(std::vector<T>& to) {
    return *this >> list(to);
  }
  template <class T, size_t N>
  TableRow& operator>>(std::array<T, N>& to) {  // a cell for each place
    for (T& each : to) *this >> each;
    return *this;
  }
  template <class T>
  TableRow& operator>>(ListColumn<T> column) {
    const std::string_view text = take();
    if constexpr (std::is_arithmetic_v<T>)
      column.to = readNumbers<T>(text, column.separator, column.bad);
    else
      for (std::string_view piece : split(text, column.separator)) column.to.emplace_back(piece);
    return *this;
  }
  template <class T>
  TableRow& operator>>(OptionalColumn<T> column) {
    if constexpr (std::is_arithmetic_v<T>)
      column.to = numOr<T>(next_, column.otherwise);
    else
      column.to = more() ? T(cells_[next_]) : column.otherwise;
    ++next_;
    return *this;
  }
  TableRow& operator>>(TranslatedColumn column);
  TableRow& operator>>(LinesColumn column) { return column.to = replaced(take(), "|", "\n"), *this; }
  TableRow& operator>>(TrimmedColumn column) { return column.to = trimmed(take()), *this; }
  TableRow& operator>>(NotZeroColumn column) { return column.to = num<int64_t>(next_++) != 0, *this; }

  // The first row of a key stays; a second one counts as damaged. Where a table has another rule: map.add() tells
  // whether it was new, map.set() replaces, map[group].push_back() gathers.
  template <class Map, class Key, class Value>
  void add(Map& map, const Key& key, Value value) const {
    if (!map.add(key, std::move(value))) fail("the key is there already");
  }
  [[noreturn]] void fail(std::string_view why) const { throw TableError(std::string(why)); }
  void endTable() { endsTable_ = true; }  // for end marks of a table's own: no row after this one is read

 private:
  friend class TableRows;
  [[noreturn]] void failAt(size_t at, std::string_view text) const;
  std::vector<std::string_view> cells_;
  size_t next_ = 0;
  mutable size_t failedAt_ = 0;
  int line_ = 0, number_ = 0;
  std::string_view whole_;
  bool endsTable_ = false;
};

// Walks a table's text. Use eachRow.
class TableRows {
 public:
  TableRows(const Asset& asset, TableForm form);
  bool next();  // false after the last row and at the end mark
  bool ended() const { return ended_; }
  TableRow& row() { return row_; }
  void reportDamage(const std::exception& error) const;

 private:
  bool nextLine(std::string_view& line);
  const std::string& name_;
  std::string_view rest_;
  TableForm form_;
  TableRow row_;
  bool ended_ = false;
  int line_ = 1;
};

// Gives each row that is no comment to `read`; false when an end mark ended the table. A row that `read` can't use is
// reported with table, line and cell, or handed to `damaged`, and costs itself alone: add it to the table last.
template <class Read, class Damaged>
bool eachRow(const Asset& asset, TableForm form, Read&& read, Damaged&& damaged) {
  TableRows rows(asset, form);
  while (rows.next()) {
    try {
      read(rows.row());
    } catch (const std::exception& error) {
      damaged(rows.row(), error);
    }
  }
  return !rows.ended();
}
template <class Read>
bool eachRow(const Asset& asset, TableForm form, Read&& read) {
  TableRows rows(asset, form);
  while (rows.next()) {
    try {
      read(rows.row());
    } catch (const std::exception& error) {
      rows.reportDamage(error);
    }
  }
  return !rows.ended();
}
