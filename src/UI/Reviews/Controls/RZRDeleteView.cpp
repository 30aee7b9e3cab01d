/*
 * Draws a white disc with a gray cross and uses it as the image of a button that can appear and
 * vanish with a spring. Visibility is expressed through opacity and scale together, both set in
 * setVisible().
 */
#include "UI/Reviews/Controls/RZRDeleteView.h"

#include "Platform/Controls/UIImageView.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"

#include <QPainter>

static UIImage deleteImage()
{
    constexpr double side = 20, arm = 3.5;
    return UIImage::drawn({side, side}, [](QPainter &painter) {
        painter.setBrush(Qt::white);
        painter.drawEllipse(QRectF(0, 0, side, side));
        // With the origin in the centre, the cross runs from -3.5 to 3.5 on both axes.
        painter.translate(side / 2, side / 2);
        painter.setPen(QPen(Qt::gray, 2));
        painter.drawLine(QPointF(-arm, -arm), QPointF(arm, arm));
        painter.drawLine(QPointF(-arm, arm), QPointF(arm, -arm));
    });
}

RZRDeleteView::RZRDeleteView()
{
    // The image is 20 points wide in a button of 44, which leaves a larger area to tap.
    setImage(deleteImage());
    setAccessibilityText(*this, "delete");
    setVisible(false);
}

void RZRDeleteView::setVisible(bool visible, bool animated)
{
    // Uses alpha and scale instead of the hidden flag because these can be animated. Both paths
    // run the same lambda and end in the same state.
    const auto show = [this, visible] {
        setAlpha(visible ? 1 : 0);
        setTransform(visible ? QTransform() : QTransform::fromScale(0.5, 0.5));
    };
    if (animated)
        UIView::animate({.duration = 0.4, .springDamping = 0.8}, show);
    else
        show();
}
