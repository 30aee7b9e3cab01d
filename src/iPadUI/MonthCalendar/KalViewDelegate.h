#pragma once

#include <QDate>

class KalViewDelegate
{
public:
    virtual ~KalViewDelegate() = default;
    virtual void showPreviousMonth() = 0;
    virtual void showFollowingMonth() = 0;
    virtual void didSelectDate(QDate date) = 0;
    // Of a month change, in seconds.
    virtual double animationDuration() const = 0;
};
