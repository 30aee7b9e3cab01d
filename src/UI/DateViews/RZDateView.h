#pragma once

#include "Platform/Controls/PressableControl.h"

#include <QDate>

class UILabel;

// A button with a title bar and a large day number, beside which the weekday and the month grow to fill the space.
class RZDateView : public PressableControl
{
public:
    explicit RZDateView(const QRectF &frame = {});

    QString title() const;
    void setTitle(const QString &title);
    QDate date() const { return date_; }
    void setDate(QDate date);

    QSizeF sizeThatFits(const QSizeF &) const override { return intrinsicContentSize(); }
    QSizeF intrinsicContentSize() const override { return {140, 85}; }
    void drawRect(QPainter &painter, const QRectF &rect) override;

protected:
    QString defaultAccessibilityLabel() const override { return title(); }
    QString defaultAccessibilityValue() const override;

private:
    // The widest of all names in one length, so that two views side by side choose the same length and scale.
    struct NameWidths
    {
        double weekday = 0, month = 0;
    };

    void languageDidChange() override;

    const std::shared_ptr<UILabel> title_;
    QDate date_;
    QRectF maxDayBounds_;
    NameWidths fullNames_, shortNames_;
};
