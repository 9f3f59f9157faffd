#include <benchmark/benchmark.h>

#include "data/TableRegistry.h"
#include "data/TableRow.h"
#include "engine/content/Localization.h"
#include "sandbox/content/SampleContent.h"

// All tables together, grown to 200,000 rows: loading them should cost at most twice what splitting the same text into
// owned strings does.
namespace {
constexpr size_t allRows = 200'000;

// Repeats a table's rows with keys of their own; rows that aren't keyed by a number stay as they are.
std::string grown(const std::string& text, size_t rows) {
  std::vector<std::string_view> heads, body;
  for (std::string_view line : split(text, "\n"))
    if (!line.empty()) (line[0] == ';' ? heads : body).push_back(line);
  std::string result;
  for (std::string_view line : heads) result.append(line) += '\n';
  if (body.empty()) return result;
  for (size_t row = 0; row < rows; ++row) {
    const std::string_view line = body[row % body.size()];
    const size_t tab = line.find('\t');
    const auto key = readNumber<int>(line.substr(0, tab));
    if (row < body.size() || !key || tab == line.npos)
      result.append(line);
    else
      result.append(fmt::format("{}", 100'000 + row)).append(line.substr(tab));
    result += '\n';
  }
  return result;
}

// A few tables are keyed by other cells, so that more rows of theirs would only be refused.
bool canGrow(const Asset& asset) {
  if (asset.name == "Vovadu_AttackTimingInfo")
    return false;  // its first cell is a kind, and unknown kinds cost nothing
  Log::forget();
  tables::read({asset.name, asset.kind, grown(asset.bytes, 100)});
  return !Log::has("the row is left out");
}

const std::vector<Asset>& bigTables() {
  static const std::vector<Asset> tables = [] {
    Log::echo(false);
    std::vector<Asset> assets = SampleContent::tables();
    Localization::import(assets.front().bytes);
    assets.erase(assets.begin());
    const auto growing =
        std::stable_partition(assets.begin(), assets.end(), [](const Asset& a) { return !canGrow(a); });
    const size_t rows = allRows / size_t(assets.end() - growing);
    std::for_each(growing, assets.end(), [&](Asset& asset) { asset.bytes = grown(asset.bytes, rows); });
    return assets;
  }();
  return tables;
}

void splitIntoOwnedStrings(benchmark::State& state) {
  for (auto _ : state) {
    std::vector<std::vector<std::vector<std::string>>> all;
    for (const Asset& asset : bigTables()) {
      auto& rows = all.emplace_back();
      for (std::string_view line : split(asset.bytes, "\n")) {
        auto& cells = rows.emplace_back();
        for (std::string_view cell : split(line, "\t")) cells.emplace_back(cell);
      }
    }
    benchmark::DoNotOptimize(all);
  }
}
BENCHMARK(splitIntoOwnedStrings)->Unit(benchmark::kMillisecond);

void loadTables(benchmark::State& state) {
  const std::vector<Asset>& assets = bigTables();
  Log::forget();
  for (const Asset& asset : assets) tables::read(asset);
  if (Log::has("the row is left out")) state.SkipWithError("rows were lost: the comparison would flatter the tables");
  for (auto _ : state)
    for (const Asset& asset : assets) tables::read(asset);
}
BENCHMARK(loadTables)->Unit(benchmark::kMillisecond);
}  // namespace

BENCHMARK_MAIN();
