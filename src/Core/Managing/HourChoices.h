#pragma once

#include "Core/Managing/ReservationChangeInfo.h"

// The one-hour ranges that a guest can ask to check in or out at, from midnight until three the next night.
class HourChoices
{
public:
    // The hourly layout lists every range; the base layout puts the standard window in place of those it covers.
    HourChoices(const HourWindow &standard, bool isHourly);

    QStringList labels() const;
    // Where the picker starts, and what the row shows, before a choice.
    int standardIndex() const { return standardIndex_; }
    // The end of the range, from 1 to 27. 0 for "no change" and for the standard window.
    int hourAt(int index) const { return choices_.at(size_t(index)).hour; }

private:
    struct Choice
    {
        QString label;
        int hour = 0;
    };

    void addRanges(int firstStart, int end);

    std::vector<Choice> choices_;
    int standardIndex_ = 0;
};
