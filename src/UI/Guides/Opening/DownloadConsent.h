#pragma once

#include <functional>

// Runs `download`, after a question if the device isn't on Wi-Fi. Shows a message while it is offline.
void downloadGuideWithConsent(const std::function<void()> &download, const std::function<void()> &declined = {});
