#pragma once

#include "Platform/Views/UIView.h"

// Shared by the views that show a restaurant of Foursquare.

// Adds the content, with margins and a line below it. Taps on the view are tracked. Shown only in the catalogue.
void fillFoursquareView(UIView &view, const std::shared_ptr<UIView> &content, const char *tapEvent,
                        const QString &eventLabel = {});
