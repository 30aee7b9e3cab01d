#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// The check-in and check-out dates of the current stay, side by side. Sizes itself.
class CheckInDateCell : public UITableViewCell
{
public:
    enum class Format { Normal, Simple };
    using Action = std::function<void()>;

    CheckInDateCell(Action checkInAction, Action checkOutAction, Format format = Format::Normal);

    void setupCell() { showDates_(); }

protected:
    bool isElementByDefault() const override { return false; }

private:
    template <class DateView>
    void addDateViews(Action checkInAction, Action checkOutAction, Format format);

    std::function<void()> showDates_;
};
