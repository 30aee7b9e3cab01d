/*
 * Declares a tappable field that stores a date and a display mode and passes changes of either on
 * to its labels.
 */
#pragma once

#include "Platform/Controls/PressableControl.h"

#include <QDate>

class UILabel;

// A date field of three lines: a title, the date with a chevron, and the weekday.
class RZSimpleDateWeekdayView : public PressableControl
{
public:
    explicit RZSimpleDateWeekdayView(const QRectF &frame = {});

    QString title() const;
    void setTitle(const QString &title);
    QDate date() const { return date_; }
    void setDate(QDate date);
    bool isCompactMode() const { return compactMode_; }
    void setCompactMode(bool compact);

protected:
    QString defaultAccessibilityLabel() const override { return title(); }
    QString defaultAccessibilityValue() const override;

private:
    // The date and weekday are stored as localized text and must be formatted again, while the
    // title stays as the owner gave it.
    void languageDidChange() override { updateDate(); }
    void arrange();
    void updateLabelProperties();
    void updateDate();
    void didTapButton();

    const std::shared_ptr<UILabel> titleLabel_, dateLabel_, weekdayLabel_, downChevronLabel_;
    // Invalid until the first setDate(), and updateDate() writes nothing until then.
    QDate date_;
    bool compactMode_ = false;
};
