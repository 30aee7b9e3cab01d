#pragma once

#include "Platform/Controls/UILabel.h"

// The "sold out" stamp, with the time the last room was reserved.
class RZSoldoutView : public UIView
{
public:
    RZSoldoutView();

    QString lastReservationText() const { return latestResvanaLabel_->text(); }
    void setLastReservationText(const QString &text);
    // The width of the stamp. Its texts wrap within it.
    void setPreferredLayoutWidth(double width);
    void setPreferredFontSize(double size);
    // Sets the stamp's colour; the corners stay transparent.
    void setBackgroundColor(const QColor &color) override;

    QSizeF sizeThatFits(const QSizeF &size) const override;
    QSizeF intrinsicContentSize() const override { return sizeThatFits({}); }
    void layoutSubviews() override;
    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    void sizeChanged();
    QSizeF sizeOf(const UILabel &label) const;

    const std::shared_ptr<UILabel> soldoutLabel_, latestResvanaLabel_;
    QColor viewBackgroundColor_{255, 255, 255, 153};
    double preferredLayoutWidth_ = 300;
};
