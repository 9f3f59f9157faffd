#include "engine/services/Files.h"

#include <gtest/gtest.h>

#include <thread>

#include "engine/TempFolder.h"

// Two clients share one folder.
TEST(Files, ManyMayReplaceOneAtTheSameTimeAndItIsAlwaysWhole) {
  const TempFolder folder;
  const std::string path = folder / "file";
  const auto replaceOften = [&](char letter) {
    for (int i = 1; i <= 20; ++i) EXPECT_EQ(Files::replace(path, std::string(size_t(i) * 5000, letter)), "");
  };
  std::vector<std::thread> writers;
  for (const char letter : {'a', 'b', 'c'}) writers.emplace_back(replaceOften, letter);
  for (int i = 0; i < 200; ++i) {
    const std::string seen = Files::read(path).value_or("");
    EXPECT_EQ(seen, std::string(seen.size(), seen.empty() ? ' ' : seen[0])) << "parts of two";
  }
  for (std::thread& writer : writers) writer.join();
  EXPECT_EQ(folder.files(), 1u);
}
