#pragma once

#include "iPhoneUI/ViewControllers/Results/Banners/RZSearchResultsHeaderMessageView.h"

#include <QDate>

// Shortly after midnight it isn't clear which night a search is meant for: the one that has begun, or the coming one.
class SameNightMessage : public RZSearchResultsHeaderMessageView
{
public:
    static bool isUsefulFor(QDate checkin);

    explicit SameNightMessage(QDate checkin);

    // With the check-in of the other night.
    void setSearchOtherNight(std::function<void(QDate checkin)> search) { searchOtherNight_ = std::move(search); }
    void setClose(std::function<void()> close) { close_ = std::move(close); }

private:
    std::function<void(QDate checkin)> searchOtherNight_;
    std::function<void()> close_;
};
