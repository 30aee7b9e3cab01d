/*
 * Sets a navigation bar's colours, background and shadow.
 */
#include "UI/Presentation/NavigationBarStyle.h"

#include "Platform/Containers/Navigation/UINavigationBar.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/ViewUtilities/ImageDrawing.h"

void setResvanaStyle(UINavigationBar &bar)
{
    setShadowEnabled(bar, true);
    bar.setBarStyle(UIBarStyle::Black);
    bar.setTranslucent(false);
    bar.setBarTintColor(resvanaNavyBlueColor());
    bar.setTintColor(Qt::white);
    bar.setTitleTextAttributes({.color = Qt::white});
}

void setShadowEnabled(UINavigationBar &bar, bool enabled)
{
    // Empty images bring back the bar's default look. A custom shadow image takes effect only with
    // a custom background image, so both are set together.
    const UIImage image = enabled ? UIImage() : imageFromColor(Qt::transparent);
    bar.setBackgroundImage(image);
    bar.setShadowImage(image);
}

void setBackgroundColor(UINavigationBar &bar, const QColor &color, double alpha)
{
    QColor background = color;
    // The colour's own opacity counts too: 0.5 with an alpha of 0.5 gives 0.25. An opaque colour
    // ends at 254/255 at most.
    background.setAlphaF(float(color.alphaF() * std::clamp(alpha, 0.0, 254.0 / 255)));
    bar.setBackgroundImage(imageFromColor(background));
}
