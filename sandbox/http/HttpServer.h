#pragma once
#include <condition_variable>
#include <functional>
#include <map>
#include <mutex>
#include <set>
#include <string>
#include <string_view>
#include <thread>
#include <utility>
#include <vector>

struct HttpFile {
  std::string field, name, type, bytes;
};

struct HttpRequest {
  std::string method, path;
  std::vector<std::pair<std::string, std::string>> fields;  // of the address and of the form, in their order
  std::vector<HttpFile> files;
  std::map<std::string, std::string> headers;  // names in lower case

  std::string field(std::string_view name) const;  // empty when it's missing
};

struct HttpReply {
  std::string body;
  int status = 200;
  std::string type = "text/plain; charset=utf-8";
  // To play a bad line: called when half of the body is out; false cuts the connection there.
  std::function<bool()> halfway;
};

// A small web server on this machine: it speaks to the client and to the tests, one request for each connection.
class HttpServer {
 public:
  explicit HttpServer(int port = 0);  // 0: the system chooses a free one
  ~HttpServer();
  HttpServer(const HttpServer&) = delete;

  int port() const { return port_; }
  std::string address(std::string_view path = {}) const;  // "http://127.0.0.1:1234" and the path

  // Answers run one at a time, on the server's threads.
  using Answer = std::function<HttpReply(const HttpRequest&)>;
  void on(const std::string& path, Answer answer);
  void serveFiles(const std::string& path, const std::string& folder);  // all below the folder, read afresh each time

  std::vector<HttpRequest> requests() const;  // all that came, for tests

 private:
  void accept();
  void talk(int connection);
  HttpReply answer(const HttpRequest& request);

  int listener_ = -1, port_ = 0;
  mutable std::mutex mutex_;
  std::mutex answering_;
  std::condition_variable ended_;
  std::set<int> connections_;
  bool ending_ = false;
  std::map<std::string, Answer> answers_;
  std::map<std::string, std::string> folders_;
  std::vector<HttpRequest> requests_;
  std::thread thread_;
};
