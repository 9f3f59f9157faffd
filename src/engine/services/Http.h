#pragma once
#include <atomic>
#include <functional>
#include <string>
#include <vector>

#include "engine/base/Later.h"

// Web requests. They run beside the frames and finish on the main thread; secure addresses need a valid certificate.
namespace Http {
struct Reply {
  std::string error;  // what went wrong on the way; empty when the server has answered
  int status = 0;     // its answer: 200, 404, …
  std::string text;

  std::string failure() const;  // either kind of error as a text; empty when all is well
};

// A field of a form; with a file name it's a file.
struct Field {
  std::string name, value;
  std::string fileName = {}, contentType = {};
};
using Form = std::vector<Field>;  // sent in this order

enum class Method { Get, Post, Multipart };

struct Request {
  std::string address;
  Method method = Method::Get;
  Form form = {};
  std::string intoFile = {};  // the reply goes there and not into `text`; a failure changes nothing there
  double silence = 30;        // seconds without a byte until it is given up
  // For those who can't wait in a routine.
  std::function<void(float)> onProgress = {};
  std::function<void(const Reply&)> then = {};
};

// Copies stand for one transfer. It goes on when all of them are gone.
class Transfer : public Later<Reply> {
 public:
  void cancel() const;  // finishes with an error text in a later frame, unless it is done

 private:
  friend Transfer send(Request request);
  std::shared_ptr<std::atomic<bool>> cancelled_ = std::make_shared<std::atomic<bool>>(false);
};

Transfer send(Request request);
Transfer get(std::string address);
Transfer post(std::string address, Form form);
Transfer upload(std::string address, Form form);  // files and fields in parts
Transfer download(std::string address, std::string path);
void finish();  // waits until all of them are done; who asked hears of it in the next frame
}  // namespace Http
