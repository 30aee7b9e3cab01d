#include "Platform/Containers/ChildExchange.h"

void exchangeShownChild(UIViewController &container, UIView &place, const std::shared_ptr<UIViewController> &old,
                        const std::shared_ptr<UIViewController> &next)
{
    if (old)
        old->beginAppearanceTransition(false, false);
    if (next && container.isVisibleOrAppearing())
        next->beginAppearanceTransition(true, false);
    if (old) {
        old->view()->removeFromSuperview();
        old->endAppearanceTransition();
    }
    if (next) {
        place.insertSubview(next->view(), 0);
        if (container.isVisible())
            next->endAppearanceTransition();
    }
}
