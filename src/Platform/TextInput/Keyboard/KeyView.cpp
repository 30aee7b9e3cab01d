/*
 * Paints a key from its look, label, pressed state and usable state, and passes an accessibility
 * activation to the callback given at construction. The setters store state and ask for a redraw;
 * drawRect() then works everything out afresh, with faceColor() choosing the background. Finger
 * presses come from KeyboardView through setPressed() and don't run the callback.
 */
#include "Platform/TextInput/Keyboard/KeyView.h"

#include "Platform/Foundation/Device.h"
#include "Platform/Text/TextLayout.h"

#include <QPainter>

static constexpr double keyCorner = 5;
static const QColor commandColor(172, 179, 190);
static const QColor edgeColor(136, 138, 142);
static const QColor unusableColor(120, 124, 132);

KeyView::KeyView(const KeyboardKey &key, Look look, std::function<void()> press)
    : key_(key), look_(look), press_(std::move(press))
{
    // Leaves touches to the keyboard, which can then follow a finger from one key to the next.
    setUserInteractionEnabled(false);
}

void KeyView::setLabel(const Label &label)
{
    label_ = label;
    setNeedsDisplay();
}

void KeyView::setPressed(bool pressed)
{
    if (std::exchange(pressed_, pressed) != pressed)
        setNeedsDisplay();
}

void KeyView::setUsable(bool usable)
{
    if (std::exchange(usable_, usable) != usable)
        setNeedsDisplay();
}

QColor KeyView::faceColor() const
{
    const bool isLight = look_ == Look::Sign || look_ == Look::PadSign;
    if (look_ == Look::Call && usable_ && !pressed_)
        return tintColor();
    // Pressing swaps the two plain colours: a Sign key goes from white to commandColor, a Command
    // key from commandColor to white. An unusable Call key also ends up here and looks like a
    // Command key.
    return isLight != pressed_ ? QColor(Qt::white) : commandColor;
}

void KeyView::drawRect(QPainter &painter, const QRectF &rect)
{
    const bool isPad = look_ == Look::PadSign || look_ == Look::PadCommand;
    painter.setRenderHint(QPainter::Antialiasing);
    if (isPad) {
        painter.fillRect(rect, faceColor());
        // Pad cells adjoin, so a key draws just its top and left edges and its neighbours supply
        // the others.
        painter.fillRect(QRectF(0, 0, rect.width(), 0.5), edgeColor);
        painter.fillRect(QRectF(0, 0, 0.5, rect.height()), edgeColor);
    } else {
        painter.setPen(Qt::NoPen);
        // The edge is the face's shape moved down by one and painted first, so only a thin rim
        // shows below the face.
        painter.setBrush(edgeColor);
        painter.drawRoundedRect(rect.translated(0, 1), keyCorner, keyCorner);
        painter.setBrush(faceColor());
        painter.drawRoundedRect(rect, keyCorner, keyCorner);
    }
    // A pressed Call key has a white face, so its ink must change from white to black.
    const QColor ink = !usable_ ? unusableColor : look_ == Look::Call && !pressed_ ? Qt::white : Qt::black;
    if (!label_.icon.isNull()) {
        const QSizeF size = label_.icon.size();
        const UIImage icon = label_.icon.withRenderingMode(UIImageRenderingMode::AlwaysTemplate);
        const QPointF corner = rect.center() - QPointF(size.width(), size.height()) / 2;
        painter.drawImage(QRectF(corner, size), icon.adapted(size, ink, false));
        return;
    }
    const double signSize = isPad ? 27 : Device::isTablet() ? 25 : 22.5;
    // ".com" is also a Write key, but with four characters it gets the small size of a word.
    const bool isSign = key_.action == KeyAction::Write && label_.title.size() == 1;
    // A single character is never truncated, so the layout wouldn't shrink it.
    const double fontSize = isSign ? signSize : 16, room = rect.width() - (isSign ? 2 : 12);
    const auto layOut = [&](double size) {
        return TextLayout(label_.title, UIFont::systemFont(size),
                          {.numberOfLines = 1, .alignment = TextAlignment::Left});
    };
    TextLayout title = layOut(fontSize);
    // Shrinks in proportion: a title 80 wide with room for 60 goes from size 16 to 12.
    if (const double width = title.size().width(); width > room)
        title = layOut(fontSize * room / width);
    const QSizeF left = rect.size() - title.size();
    title.paint(painter, {left.width() / 2, left.height() / 2}, ink);
}

bool KeyView::accessibilityActivate()
{
    if (usable_)
        press_();
    return usable_;
}
