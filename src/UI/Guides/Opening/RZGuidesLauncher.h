#pragma once

#include <QtGlobal>

#include <functional>

// Makes sure that a city's guide can be shown. Main thread only.
class RZGuidesLauncher
{
public:
    // Asks for a language if the guide isn't written in the user's. Completes once, with false if the user closed the
    // question.
    static void chooseLanguage(qint64 ufi, std::function<void(bool isChosen)> completion);

    // Also downloads the guide's content if necessary. Completes once, with false if the user closed the question.
    // After showing why the download failed, it completes with false unless the guide is stored in another language.
    static void downloadGuideWithCityUFI(qint64 ufi, std::function<void(bool isStored)> completion);
};
