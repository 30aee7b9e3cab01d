#pragma once

#include <functional>

// Asks whether to sign out. The callback runs after a sign-out.
void askToSignOut(const std::function<void()> &signedOut = {});
