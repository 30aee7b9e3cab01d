#pragma once

#include "UI/DesignSystem/Labels/BigDateView.h"

#include <QDate>

// A date in white, for use on a photo: the day number, with the weekday and the month beside it.
class BigDateWideView : public BigDateView
{
public:
    explicit BigDateWideView(const QRectF &frame = {0, 0, 100, 60});
    // Sets the four texts, in upper case.
    void show(const QString &title, QDate date);
    void layoutSubviews() override;
};
