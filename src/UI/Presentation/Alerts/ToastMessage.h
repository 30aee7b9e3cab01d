#pragma once

#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <functional>

class UIView;

// A short message that rises from the bottom of a view, stays for a while and goes by itself or by a tap.
struct ToastMessage
{
    QString text;
    // When given, the message rises from behind this subview of the host.
    std::shared_ptr<UIView> belowSubview = {};
    std::function<void()> onCloseByTap = {};
    double autoHideTime = 5; // seconds, from when it has risen
    QColor backgroundColor = resvanaGrayColor01();
    QColor textColor = Qt::white;
    UIFont font = resvanaBody();
    double alpha = 0.95;
};

// A host has room for one: while that is there, others are dropped.
void showToastMessage(UIView &host, const ToastMessage &message);
