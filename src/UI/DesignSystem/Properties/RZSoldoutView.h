#pragma once

#include "Platform/Controls/UILabel.h"

// The stamp on a property that has no rooms left, and when its last one went.
class RZSoldoutView : public UIView
{
public:
    RZSoldoutView();

    QString lastReservationText() const { return latestResvanaLabel_->text(); }
    void setLastReservationText(const QString &text);
    // The width of the stamp. Its texts wrap within it.
    void setPreferredLayoutWidth(double width);
    void setPreferredFontSize(double size);
    // Of the stamp, whose corners stay clear.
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
