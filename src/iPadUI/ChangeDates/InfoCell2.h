#pragma once

#include "UI/Presentation/Cells/InfoCell.h"

#include <QDate>

class UIButton;

// The check-in and the check-out side by side, each with a background that marks it as being chosen.
class InfoCell2 : public InfoCell
{
public:
    InfoCell2();

    const std::shared_ptr<UIButton> checkInButton, checkOutButton;
    const std::shared_ptr<UIView> checkInOutBackground1, checkInOutBackground2;

    void showDates(QDate checkin, QDate checkout);
    void setHighlighted(bool, bool) override {}
};
