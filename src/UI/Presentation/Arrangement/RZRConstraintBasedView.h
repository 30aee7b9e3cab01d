#pragma once

#include "Platform/Views/UIView.h"

// Base class for views whose constraints are mostly created once, before the first layout. Not used yet.
class RZRConstraintBasedView : public UIView
{
public:
    using UIView::UIView;

    // Overrides must ensure that the initial constraints exist first.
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
