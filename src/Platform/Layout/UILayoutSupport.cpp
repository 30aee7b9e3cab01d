/*
 * Builds a strip as wide as the view and fixed to one of its edges; its height constraint starts
 * at 0 and can be changed later.
 */
#include "Platform/Layout/UILayoutSupport.h"

std::shared_ptr<UILayoutSupport> UILayoutSupport::along(LayoutContainer &view, NSLayoutAttribute edge)
{
    const auto strip = std::make_shared<UILayoutSupport>();
    // The guide needs its owner first, because activation climbs through layoutParent() to find a
    // common container.
    view.addLayoutGuide(strip);
    activate({
        strip->length_,
        strip->left() == view.left(),
        strip->right() == view.right(),
        std::make_shared<NSLayoutConstraint>(strip.get(), edge, NSLayoutRelation::Equal, &view, edge, 1, 0),
    });
    return strip;
}
