/*
 * The view has no public controls beyond its constructor: it refreshes itself through the user
 * updates it inherits, and the layout fills its label pointers.
 */
#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"
#include "iPhoneUI/ViewControllers/Profile/RZUserUpdater.h"

class RZAvatarView;
class UILabel;

// The header of the travel preferences.
class RZEnhancedAvatarView : public SSVContainerView, public RZUserUpdater
{
public:
    RZEnhancedAvatarView();
    const Fields &fields() const override;

private:
    static const SSVShippedLayout shippedLayout;

    std::shared_ptr<UIView> makeLayout();
    void userChanged() override;
    void applyProfileMatchForYouProminenceExperimentIfNeeded();

    std::shared_ptr<RZAvatarView> avatarView_; // of the shipped layout
    // Filled by the layout through fields(), or directly by makeLayout(). Both must be set before
    // userChanged() runs.
    std::shared_ptr<UILabel> profileHeaderTitle_, profileHeaderSubtitle_;
};
