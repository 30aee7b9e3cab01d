/*
 * Gives a view's layer a faint black shadow whose offset and radius are one screen pixel, 0.5
 * points at scale 2.
 */
#include "UI/Trips/CardShadow.h"

#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIView.h"

void castCardShadow(UIView &view)
{
    const double pixel = 1 / UIScreen::main().scale();
    view.layer()->setShadowColor(Qt::black);
    view.layer()->setShadowOffset({0, pixel});
    view.layer()->setShadowOpacity(0.1);
    view.layer()->setShadowRadius(pixel);
}
