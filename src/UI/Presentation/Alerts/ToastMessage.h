#pragma once

#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <functional>

class UIView;

// A short message that slides up from the bottom of a view and hides after a timeout or a tap.
struct ToastMessage
{
    QString text;
    // If set, the toast slides out from behind this subview of the host.
    std::shared_ptr<UIView> belowSubview = {};
    std::function<void()> onCloseByTap = {};
    double autoHideTime = 5; // seconds after it has appeared
    QColor backgroundColor = resvanaGrayColor01();
    QColor textColor = Qt::white;
    UIFont font = resvanaBody();
    double alpha = 0.95;
};

// A host shows one toast at a time; others are dropped meanwhile.
void showToastMessage(UIView &host, const ToastMessage &message);
