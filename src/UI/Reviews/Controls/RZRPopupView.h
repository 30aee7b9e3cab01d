#pragma once

#include "Platform/Views/UIView.h"

// A white card with a title, a text and one or two buttons. The owner shows and hides it.
class RZRPopupView : public UIView
{
public:
    struct Content
    {
        QString title, text;
        QString primaryButtonTitle;
        QString secondaryButtonTitle = {};               // empty for a single button
        std::shared_ptr<UIView> accessoryView = nullptr; // above the title
    };

    explicit RZRPopupView(const Content &content);

    std::function<void()> primaryButtonTapped, secondaryButtonTapped;
};
