#pragma once

#include "Core/Networking/Requests/RZKRequestConfig1.h"

// Asks for a challenge or, with a token and an answer, solves one.
class RZKCaptchaRequestConfig : public RZKRequestConfig1
{
public:
    explicit RZKCaptchaRequestConfig(const QString &action) : action(action) {}
    QString receiver() const override { return "mobile.captcha"; }
    const Fields &fields() const override;

    QString action; // the method that demanded the challenge
    QString captchaToken;
    QString captchaAnswer;
};
