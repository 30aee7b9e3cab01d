#pragma once

#include "iPhoneUI/ViewControllers/Results/Banners/RZSearchResultsHeaderMessageView.h"

#include <QDate>

// Shortly after midnight, asks whether the search is for the night in progress or the next one.
class SameNightMessage : public RZSearchResultsHeaderMessageView
{
public:
    static bool isUsefulFor(QDate checkin);

    explicit SameNightMessage(QDate checkin);

    // The callback receives the other night's check-in.
    void setSearchOtherNight(std::function<void(QDate checkin)> search) { searchOtherNight_ = std::move(search); }
    void setClose(std::function<void()> close) { close_ = std::move(close); }

private:
    void languageDidChange() override { showTexts(); }
    void showTexts();

    const bool isForLastNight_;
    std::function<void(QDate checkin)> searchOtherNight_;
    std::function<void()> close_;
};
