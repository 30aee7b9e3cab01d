#pragma once

#include "Platform/Foundation/Object.h"

class PopoverBackdrop;
class RZContainerActionView;
class UILabel;
class UIView;

// Slides a sheet with a picker or other content up from the bottom of a view.
class RZModalActionViewPresenter : public Object
{
public:
    // Called on every dismissal, before the animation ends.
    using DismissalHandler = std::function<void(RZModalActionViewPresenter &)>;

    explicit RZModalActionViewPresenter(DismissalHandler dismissalHandler = {});
    ~RZModalActionViewPresenter() override;

    void showModalToView(UIView &view);
    void dismissActionViewAnimated(bool animated);
    // Does nothing unless the sheet is open.
    void dismissByUser(bool isConfirmed);
    bool isBeingPresented() const { return beingPresented_; }
    // Whether the user confirmed. If there is no done button, a tap outside confirms.
    bool dismissedByButton() const { return dismissedByButton_; }

    const std::shared_ptr<UIView> &actionView() const;
    void setActionView(const std::shared_ptr<UIView> &view);
    const std::shared_ptr<UILabel> &titleLabel() const;
    // If animated, the title slides in from the left.
    void setTitle(const QString &title, bool animated);
    QString dismissButtonTitle() const;
    void setDismissButtonTitle(const QString &title);
    bool showDismissButton() const { return showDismissButton_; }
    void setShowDismissButton(bool shows);

    const std::shared_ptr<RZContainerActionView> &containerActionView() const { return containerActionView_; }
    const std::shared_ptr<PopoverBackdrop> &dimView() const { return dimView_; }

private:
    void setReachable(bool isReachable);

    const DismissalHandler dismissalHandler_;
    const std::shared_ptr<RZContainerActionView> containerActionView_;
    const std::shared_ptr<PopoverBackdrop> dimView_;
    int showings_ = 0;
    bool showDismissButton_ = true;
    bool dismissedByButton_ = false;
    bool beingPresented_ = false;
};
