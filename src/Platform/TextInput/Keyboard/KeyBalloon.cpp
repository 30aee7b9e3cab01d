#include "Platform/TextInput/Keyboard/KeyBalloon.h"

#include "Platform/Text/TextLayout.h"

#include <QPainter>

static constexpr double balloonMargin = 6;
static constexpr double balloonCorner = 9;

// The balloon's body is joined to the top of its key.
static QPainterPath balloon(const QRectF &body, const QRectF &key)
{
    constexpr double keyCorner = 5, flare = 2 * balloonMargin;
    QPainterPath head, foot, neck;
    head.addRoundedRect(body, balloonCorner, balloonCorner);
    foot.addRoundedRect(key, keyCorner, keyCorner);
    neck.addPolygon(QPolygonF({{std::max(body.left(), key.left() - flare), body.bottom() - balloonCorner},
                               {std::min(body.right(), key.right() + flare), body.bottom() - balloonCorner},
                               {key.right(), key.top() + keyCorner},
                               {key.left(), key.top() + keyCorner}}));
    neck.closeSubpath();
    return head.united(neck).united(foot);
}

KeyBalloon::KeyBalloon(const QRectF &key, const QStringList &signs, double keyboardWidth) : signs_(signs)
{
    constexpr double distance = 8;
    const bool isChoice = signs.size() > 1;
    const double height = key.height() * (isChoice ? 1.05 : 1.2);
    const double width = key.width() * double(signs.size()) + (isChoice ? 2 : 4) * balloonMargin;
    double left = isChoice ? key.left() - balloonMargin : key.center().x() - width / 2;
    // If there is no space on the right, the characters extend to the left; the first one stays above its key.
    if (isChoice && left + width > keyboardWidth) {
        left = key.right() + balloonMargin - width;
        std::ranges::reverse(signs_);
        chosen_ = signs_.size() - 1;
    }
    left = std::clamp(left, 0.0, std::max(0.0, keyboardWidth - width));
    const QRectF body(left, key.top() - distance - height, width, height);
    const QRectF frame = body | key;
    setFrame(frame);
    body_ = body.translated(-frame.topLeft());
    outline_ = balloon(body_, key.translated(-frame.topLeft()));
    setUserInteractionEnabled(false);
    setAccessibilityElementsHidden(true);
    layer()->setShadowPath(outline_);
    layer()->setShadowOpacity(0.35);
    layer()->setShadowRadius(2);
    layer()->setShadowOffset({0, 1});
}

QRectF KeyBalloon::cell(qsizetype index) const
{
    const double width = (body_.width() - 2 * balloonMargin) / double(signs_.size());
    return {body_.left() + balloonMargin + double(index) * width, body_.top(), width, body_.height()};
}

void KeyBalloon::choose(double x)
{
    const double inSigns = x - frame().left() - cell(0).left();
    chosen_ = std::clamp<qsizetype>(qsizetype(std::floor(inSigns / cell(0).width())), 0, signs_.size() - 1);
    setNeedsDisplay();
}

void KeyBalloon::drawRect(QPainter &painter, const QRectF &)
{
    painter.setRenderHint(QPainter::Antialiasing);
    painter.fillPath(outline_, Qt::white);
    const bool isChoice = signs_.size() > 1;
    for (qsizetype i = 0; i < signs_.size(); ++i) {
        const bool isChosen = isChoice && i == chosen_;
        if (isChosen) {
            painter.setPen(Qt::NoPen);
            painter.setBrush(tintColor());
            painter.drawRoundedRect(inset(cell(i), 1, balloonMargin), 5, 5);
        }
        const TextLayout sign(signs_[i], UIFont::systemFont(isChoice ? 24 : 33),
                              {.width = cell(i).width(), .numberOfLines = 1, .alignment = TextAlignment::Center});
        const QPointF corner(cell(i).left(), cell(i).center().y() - sign.size().height() / 2);
        sign.paint(painter, corner, isChosen ? Qt::white : Qt::black);
    }
}
