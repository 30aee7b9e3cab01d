#pragma once

#include <QtGlobal>

#include <functional>

// Makes sure that a city's guide can be shown.
class RZGuidesLauncher
{
public:
    // Downloads the guide's content if necessary, and before that asks for a language if the guide isn't written in the
    // user's. Completes once, with false if the user closed that question or after showing why the download failed.
    // Main thread only.
    static void downloadGuideWithCityUFI(qint64 ufi, std::function<void(bool isStored)> completion);
};
