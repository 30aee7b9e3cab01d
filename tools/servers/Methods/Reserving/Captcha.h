#pragma once

class World;

// Whether a challenge has been solved since the last call. If not, mobile.captcha poses one from now on.
bool takeCaptchaPass(World &world);
