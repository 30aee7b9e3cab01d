/*
 * Builds a row of buttons from menu items and draws the bubble behind them. pointAt() sets the
 * frame, the side and the arrow position; layout and drawing both derive from these, so it has to
 * run before the bubble is shown.
 */
#include "Platform/TextInput/Editing/MenuBubble.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIScreen.h"

#include <QPainter>

static constexpr double menuHeight = 37;
static constexpr double arrowHeight = 9;
static constexpr double arrowHalfWidth = 9;
static constexpr double menuCorner = 8;
static const QColor menuColor(30, 30, 30, 240);

MenuBubble::MenuBubble(const std::vector<UIMenuItem> &items)
{
    for (const UIMenuItem &item : items) {
        const auto button = std::make_shared<UIButton>();
        button->setTitle(item.title);
        button->setTitleColor(QColor(255, 255, 255, 110), StateHighlighted);
        button->titleLabel()->setFont(UIFont::systemFont(14));
        button->setContentEdgeInsets({.left = 13, .right = 13});
        button->onTap(item.action);
        buttons_.push_back(button);
        addSubview(button);
    }
}

void MenuBubble::pointAt(const QRectF &target, const QRectF &screen)
{
    constexpr double margin = 5, distance = 3;
    double width = 0;
    for (const auto &button : buttons_)
        width += button->intrinsicContentSize().width();
    const double height = menuHeight + arrowHeight;
    // Never less than the margin, since std::clamp needs ordered bounds. A bubble wider than the
    // screen starts at the margin and runs over the far edge.
    const double farthest = std::max(margin, screen.width() - margin - width);
    const double x = std::clamp(target.center().x() - width / 2, margin, farthest);
    const double above = target.top() - distance - height;
    // The bubble is 46 high and keeps a distance of 3. On a screen that starts at 0, a target at
    // 60 leaves 11 above, which is enough; one at 50 leaves 1, less than the margin of 5, so the
    // bubble goes below.
    isBelow_ = above < screen.top() + margin;
    setFrame({UIScreen::main().aligned({x, isBelow_ ? target.bottom() + distance : above}), QSizeF(width, height)});
    const double corner = menuCorner + arrowHalfWidth;
    // Keeps the arrow off the rounded corners. With a width of 100, x = 5 and a target centre of
    // 20, the arrow would be at 15 and moves to 17.
    arrowX_ = std::clamp(target.center().x() - x, corner, std::max(corner, width - corner));
    setNeedsDisplay();
}

QRectF MenuBubble::body() const
{
    return {0, isBelow_ ? arrowHeight : 0, bounds().width(), menuHeight};
}

void MenuBubble::layoutSubviews()
{
    double x = 0;
    for (size_t i = 0; i < buttons_.size(); ++i) {
        // Right to left, the first item gets the rightmost place.
        const auto &button = buttons_[isRightToLeft() ? buttons_.size() - 1 - i : i];
        const double width = button->intrinsicContentSize().width();
        button->setFrame({x, body().top(), width, menuHeight});
        x += width;
    }
}

void MenuBubble::drawRect(QPainter &painter, const QRectF &)
{
    const double edge = isBelow_ ? body().top() : body().bottom();
    const double tip = isBelow_ ? 0 : bounds().height();
    QPainterPath outline, arrow;
    outline.addRoundedRect(body(), menuCorner, menuCorner);
    arrow.addPolygon(QPolygonF({{arrowX_ - arrowHalfWidth, edge}, {arrowX_, tip}, {arrowX_ + arrowHalfWidth, edge}}));
    painter.setRenderHint(QPainter::Antialiasing);
    // Filled as one path, so the translucent colour shows no seam where arrow and body meet.
    painter.fillPath(outline.united(arrow), menuColor);
    for (const auto &button : buttons_) {
        // Separators go on the left edge of each button except the leftmost, whichever item that
        // is.
        if (const double x = button->frame().left(); x > 0)
            painter.fillRect(QRectF(x, body().top(), 0.5, menuHeight), QColor(255, 255, 255, 90));
    }
}
