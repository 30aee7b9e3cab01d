#pragma once

#include "Platform/Controls/UIControl.h"

// Shows a dot for each page. Tapping to either side of the current dot moves by one page.
class UIPageControl : public UIControl
{
public:
    explicit UIPageControl(const QRectF &frame = {});
    const Fields &fields() const override;

    int numberOfPages() const { return numberOfPages_; }
    void setNumberOfPages(int number);
    int currentPage() const { return currentPage_; }
    void setCurrentPage(int page);
    // If set, a tap doesn't update the dots until they are updated explicitly.
    void setDefersCurrentPageDisplay(bool defers) { defersDisplay_ = defers; }
    void updateCurrentPageDisplay();

    void setPageIndicatorTintColor(const QColor &color);
    void setCurrentPageIndicatorTintColor(const QColor &color);

    QSizeF intrinsicContentSize() const override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void drawRect(QPainter &painter, const QRectF &rect) override;
    bool pointInside(const QPointF &point, const UIEvent *event = nullptr) const override;
    void accessibilityIncrement() override { turn(1); }
    void accessibilityDecrement() override { turn(-1); }

protected:
    void endTracking(UITouch *touch) override;
    QString defaultAccessibilityLabel() const override;
    QString defaultAccessibilityValue() const override;
    unsigned defaultAccessibilityTraits() const override
    {
        return UIControl::defaultAccessibilityTraits() | TraitAdjustable;
    }

private:
    void turn(int by);

    int numberOfPages_ = 0;
    int currentPage_ = 0;
    int shownPage_ = 0;
    QColor dotColor_{255, 255, 255, 90};
    QColor currentDotColor_{Qt::white};
    bool defersDisplay_ = false;
};
