#pragma once

#include "Platform/Controls/UIButton.h"

// The round button that opens a map's options.
class RZHotelsMapActionButton : public UIButton
{
public:
    RZHotelsMapActionButton();

    // Adds the button to the bottom trailing corner of a view.
    static std::shared_ptr<RZHotelsMapActionButton> addTo(UIView &view);

    QSizeF intrinsicContentSize() const override;
    void drawRect(QPainter &painter, const QRectF &rect) override;
    bool pointInside(const QPointF &point, const UIEvent *) const override
    {
        return touchArea(bounds()).contains(point);
    }

protected:
    QString defaultAccessibilityLabel() const override;
};
