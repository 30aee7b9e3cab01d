/*
 * Adds a toast unless the host still has one, even one that is just sliding out.
 */
#include "UI/Presentation/Alerts/ToastMessage.h"

#include "UI/Presentation/Alerts/ToastView.h"
#include "UI/ViewUtilities/ViewTree.h"

void showToastMessage(UIView &host, const ToastMessage &message)
{
    if (!subviewOfClass<ToastView>(host))
        std::make_shared<ToastView>(message)->showIn(host);
}
