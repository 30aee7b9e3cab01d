#include "Core/Networking/Requests/Reserving/RZKCaptchaRequestConfig.h"

const Fields &RZKCaptchaRequestConfig::fields() const
{
    using Self = RZKCaptchaRequestConfig;
    static const Fields table = RZKRequestConfig1::fields().with({
        field("action", &Self::action),
        field("captcha_token", &Self::captchaToken),
        field("captcha_answer", &Self::captchaAnswer),
    });
    return table;
}
