#pragma once
#include <optional>
#include <string>
#include <string_view>

// Whole files, read and written so that a crash or a full disk never leaves half of one behind.
namespace Files {
std::optional<std::string> read(const std::string& path, std::string* error = nullptr);

// Writes beside the old file and puts the new one in its place once it is safe on the disk; missing folders are made.
// Gives the error text, empty when all went well; the old file is still there then.
enum class For { Everyone, OwnerOnly };
std::string replace(const std::string& path, std::string_view bytes, For readers = For::Everyone);

// Puts a file that was written elsewhere on the same disk in the place of another, as replace() does.
std::string moveInto(const std::string& from, const std::string& path);
}  // namespace Files
