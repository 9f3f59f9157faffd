#pragma once
#include "core/Account.h"
#include "engine/services/Http.h"
#include "engine/services/Payments.h"
#include "startup/BuildSettings.h"

// Takes no money: an operator for trying things out has it in place of the device's own.
struct TrialStore : Payments {
  Later<Answer> pay(const std::string& code) override {
    const Later<Answer> answer;
    Http::send({.address = BuildSettings::current().trialStore,
                .method = Http::Method::Post,
                .form = {{"token", GameMain::CharJWT}, {"code", code}},
                .then = [answer](const Http::Reply& reply) {
                  const std::string failure = reply.failure();
                  answer.finish({failure.empty() ? Answer::Done : Answer::Failed, failure});
                }});
    return answer;
  }
};
