#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Text/AttributedString.h"

#include <functional>

class UIBarButtonItem;

// The heart that marks a saved property or destination: filled if loved, otherwise outlined.
class RZFavoritesIcon
{
public:
    static QColor defaultColor() { return Qt::white; }
    static AttributedString favoriteIconForStatus(bool isLoved, const QColor &color = defaultColor(),
                                                  double fontSize = 20);
    static const UIImage &imageForStatus(bool isLoved);
    static std::shared_ptr<UIBarButtonItem> barButtonItemForStatus(bool isLoved, std::function<void()> action);
};
