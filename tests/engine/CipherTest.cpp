#include "engine/services/Cipher.h"

#include <gtest/gtest.h>

namespace {
std::string bytes(std::string_view hex) { return Cipher::fromHex(hex).value(); }

TEST(Cipher, SpeaksAsOthersDo) {
  const std::string zeros(8, '\0');
  // RFC 2268, 128 effective bits; NIST SP 800-38A for AES.
  EXPECT_EQ(Cipher::hex(*Cipher::encryptRc2(zeros, bytes("88bca90e90875a7f0f79c384627bafb2"), zeros)).substr(0, 16),
            "2269552ab0f85ca6");
  struct Case {
    const char *key, *first;
  };
  for (const auto& [key, first] :
       {Case{"2b7e151628aed2a6abf7158809cf4f3c", "7649abac8119b246cee98e9b12e9197d"},
        Case{"8e73b0f7da0e6452c810f32b809079e562f8ead2522c6b7b", "4f021db243bc633d7178183a9fa071e8"},
        Case{"603deb1015ca71be2b73aef0857d77811f352c073b6108d72d9810a30914dff4", "f58c4c04d6e5f1ba779eabfb5f7bfbd6"}}) {
    const std::string iv = bytes("000102030405060708090a0b0c0d0e0f"), plain = bytes("6bc1bee22e409f96e93d7e117393172a");
    const auto secret = Cipher::encryptAes(plain, bytes(key), iv);
    ASSERT_TRUE(secret);
    EXPECT_EQ(secret->size(), 32u);  // a full block of padding
    EXPECT_EQ(Cipher::hex(secret->substr(0, 16)), first);
    EXPECT_EQ(Cipher::decryptAes(*secret, bytes(key), iv), plain);
  }
  EXPECT_EQ(Cipher::upperHex(Cipher::sha256("abc")),
            "BA7816BF8F01CFEA414140DE5DAE2223B00361A396177A9CB410FF61F20015AD");
}

TEST(Cipher, GivesNothingForWhatItCantRead) {
  const std::string key(16, 'k'), iv(16, 'i');
  const std::string secret = *Cipher::encryptAes("forty taels of silver", key, iv);
  EXPECT_FALSE(Cipher::decryptAes(secret, std::string(16, 'x'), iv));
  EXPECT_FALSE(Cipher::decryptAes(secret.substr(1), key, iv));
  EXPECT_FALSE(Cipher::encryptAes("a", "", iv));
  EXPECT_FALSE(Cipher::encryptAes("a", key, "short"));
  EXPECT_FALSE(Cipher::decryptRc2("", key, std::string(8, 'i')));
  EXPECT_FALSE(Cipher::fromHex("0A1"));
  EXPECT_FALSE(Cipher::fromHex("0x"));
  for (const char* text : {"Zg", "Zg=", "Z===", "Zm9v=", "Zm-v", "=", "Zg==Zg=="})
    EXPECT_FALSE(Cipher::fromBase64(text)) << text;
  for (const char* text : {"Z", "Zm+v", "Zg="}) EXPECT_FALSE(Cipher::fromBase64Url(text)) << text;
}

TEST(Cipher, WritesBytesAsTextAndBack) {
  struct Case {
    std::string_view plain, base64, url;
  };
  for (const auto& [plain, base64, url] : {Case{"", "", ""}, Case{"f", "Zg==", "Zg"}, Case{"fo", "Zm8=", "Zm8"},
                                           Case{"foo", "Zm9v", "Zm9v"}, Case{"\xfb\xff\xfe!", "+//+IQ==", "-__-IQ"}}) {
    EXPECT_EQ(Cipher::base64(plain), base64);
    EXPECT_EQ(Cipher::fromBase64(base64), plain);
    EXPECT_EQ(Cipher::base64Url(plain), url);
    EXPECT_EQ(Cipher::fromBase64Url(url), plain);
  }
  EXPECT_EQ(Cipher::fromBase64("Zm 9v\r\nZg==\n"), "foof");
  EXPECT_EQ(Cipher::fromHex("0A1b"), "\x0a\x1b");
}

TEST(Cipher, MakesAGuid) {
  const std::string one = Cipher::guid();
  EXPECT_NE(one, Cipher::guid());
  EXPECT_EQ(one.size(), 36u);
  EXPECT_EQ(one[8], '-');
  EXPECT_EQ(one[14], '4');
}
}  // namespace
