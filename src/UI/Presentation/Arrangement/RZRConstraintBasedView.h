#pragma once

#include "Platform/Views/UIView.h"

// The base of views that constraints arrange, most of which are made once, before the first layout.
class RZRConstraintBasedView : public UIView
{
public:
    using UIView::UIView;

    // A view that has other constraints to update makes sure that these exist first.
    void updateConstraints() override { createInitialConstraintsIfNeeded(); }

protected:
    virtual void createInitialConstraints() {}
    void createInitialConstraintsIfNeeded()
    {
        if (!std::exchange(initialConstraintsCreated_, true))
            createInitialConstraints();
    }

    void didAddSubview(UIView &view) override { view.setTranslatesAutoresizingMaskIntoConstraints(false); }

private:
    bool initialConstraintsCreated_ = false;
};
