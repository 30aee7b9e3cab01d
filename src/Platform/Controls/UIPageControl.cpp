/*
 * Draws a row of dots, one for each page, and turns one page when a touch ends on the left or
 * right half. The current page and the page shown by the dots are kept apart: with defersDisplay_
 * set, a touch changes only the first, and the dots follow at updateCurrentPageDisplay(). Setting
 * the page from code updates both and sends no action.
 */
#include "Platform/Controls/UIPageControl.h"

#include "Platform/Foundation/Fields.h"
#include "Platform/Views/Gestures/UITouch.h"
#include "Platform/Views/UIApplication.h"

#include <QPainter>

static constexpr double dotSize = 7;
// Measured between the centres, which leaves a gap of 16 - 7 = 9.
static constexpr double dotDistance = 16;
static constexpr double pageControlHeight = 37;

UIPageControl::UIPageControl(const QRectF &frame) : UIControl(frame) {}

const Fields &UIPageControl::fields() const
{
    static const Fields table = UIControl::fields().with({
        property("numberOfPages", &UIPageControl::numberOfPages, &UIPageControl::setNumberOfPages),
        property("currentPage", &UIPageControl::currentPage, &UIPageControl::setCurrentPage),
    });
    return table;
}

void UIPageControl::setNumberOfPages(int number)
{
    if (!change("numberOfPages", numberOfPages_, std::max(number, 0)))
        return;
    // Clamps the page to the new number: page 4 of 5 becomes page 2 when 3 are left.
    setCurrentPage(currentPage_);
    setNeedsDisplay();
    invalidateIntrinsicContentSize();
}

void UIPageControl::setCurrentPage(int page)
{
    // The inner maximum keeps the upper limit at 0 when there are no pages, as std::clamp needs
    // limits in order.
    change("currentPage", currentPage_, std::clamp(page, 0, std::max(numberOfPages_ - 1, 0)));
    updateCurrentPageDisplay();
}

void UIPageControl::updateCurrentPageDisplay()
{
    shownPage_ = currentPage_;
    setNeedsDisplay();
}

void UIPageControl::setPageIndicatorTintColor(const QColor &color)
{
    dotColor_ = color;
    setNeedsDisplay();
}

void UIPageControl::setCurrentPageIndicatorTintColor(const QColor &color)
{
    currentDotColor_ = color;
    setNeedsDisplay();
}

QSizeF UIPageControl::intrinsicContentSize() const
{
    // Three pages take 2 * 16 + 7 = 39.
    return {numberOfPages_ > 0 ? (numberOfPages_ - 1) * dotDistance + dotSize : 0, pageControlHeight};
}

QSizeF UIPageControl::sizeThatFits(const QSizeF &) const
{
    return intrinsicContentSize();
}

void UIPageControl::drawRect(QPainter &painter, const QRectF &rect)
{
    painter.setPen(Qt::NoPen);
    // The centre of the leftmost dot. Three pages around 100 are drawn at 84, 100 and 116.
    const double first = rect.center().x() - (numberOfPages_ - 1) * dotDistance / 2;
    for (int page = 0; page < numberOfPages_; ++page) {
        // Page 0 is rightmost in right-to-left layouts.
        const int place = isRightToLeft() ? numberOfPages_ - 1 - page : page;
        painter.setBrush(page == shownPage_ ? currentDotColor_ : dotColor_);
        painter.drawEllipse(QPointF(first + place * dotDistance, rect.center().y()), dotSize / 2, dotSize / 2);
    }
}

bool UIPageControl::pointInside(const QPointF &point, const UIEvent *) const
{
    return touchArea(bounds()).contains(point);
}

void UIPageControl::endTracking(UITouch *touch)
{
    if (!touch || !isTouchInside())
        return;
    const bool isRightHalf = touch->locationIn(this).x() > bounds().center().x();
    // The right half turns forward, or back in right-to-left layouts.
    turn(isRightHalf != isRightToLeft() ? 1 : -1);
}

void UIPageControl::turn(int by)
{
    const int page = currentPage_ + by;
    // Doesn't wrap around: at either end nothing changes and no action is sent.
    if (!isEnabled() || page < 0 || page >= numberOfPages_)
        return;
    change("currentPage", currentPage_, page);
    if (!defersDisplay_)
        updateCurrentPageDisplay();
    // Comes last, so the actions already read the new page.
    sendActions(ValueChanged);
}

QString UIPageControl::defaultAccessibilityLabel() const
{
    return UIApplication::shared().systemText("Pages");
}

QString UIPageControl::defaultAccessibilityValue() const
{
    // Pages count from 0 but are spoken from 1.
    return UIApplication::shared().systemText("page %1 of %2").arg(currentPage_ + 1).arg(numberOfPages_);
}
