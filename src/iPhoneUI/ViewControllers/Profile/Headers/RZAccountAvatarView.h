/*
 * Pairs a server-driven container with user updates: the container supplies layout and bindings,
 * the updater calls for a refresh. The owner reads or sets the tab by its index and can ask to be
 * told of changes.
 */
#pragma once

#include "Platform/Controls/UIImage.h"
#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"
#include "iPhoneUI/ViewControllers/Profile/RZUserUpdater.h"

class CAShapeLayer;
class RZRadioButtonGroup;

// A profile header with tabs. A notch in its lower edge points at the selected one. Shown only in the catalogue.
class RZAccountAvatarView : public SSVContainerView, public RZUserUpdater
{
public:
    RZAccountAvatarView();
    const Fields &fields() const override;

    void setLumaroIcon(const UIImage &icon);
    // Replaces an earlier callback; an empty one turns the notification off.
    void setCurrentTabChanged(std::function<void(int index)> changed) { currentTabChanged_ = std::move(changed); }
    int currentTabIndex() const;
    void setCurrentTabIndex(int index);
    QString currentTabTitle() const;

    void layoutSubviews() override;

private:
    static const SSVShippedLayout shippedLayout;

    std::shared_ptr<UIView> makeLayout();
    void userChanged() override;
    void tabSwitched();
    QPainterPath pathForMask() const;

    // Created before the constructor's body runs, and kept for the view's lifetime.
    const std::shared_ptr<CAShapeLayer> maskLayer_;
    // The tab methods use it without a null check, which is why the layout field is required.
    std::shared_ptr<RZRadioButtonGroup> buttonsGroup_;
    std::function<void(int index)> currentTabChanged_;
};
