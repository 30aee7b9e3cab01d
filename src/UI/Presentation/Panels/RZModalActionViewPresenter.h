#pragma once

#include "Platform/Foundation/Object.h"

class PopoverBackdrop;
class RZContainerActionView;
class UILabel;
class UIView;

// Slides a sheet with a picker, or whatever else it is given, up from the bottom of a view.
class RZModalActionViewPresenter : public Object
{
public:
    // Runs at every dismissal, while the sheet is still on its way out.
    using DismissalHandler = std::function<void(RZModalActionViewPresenter &)>;

    explicit RZModalActionViewPresenter(DismissalHandler dismissalHandler = {});
    ~RZModalActionViewPresenter() override;

    void showModalToView(UIView &view);
    void dismissActionViewAnimated(bool animated);
    bool isBeingPresented() const { return beingPresented_; }
    // Whether the traveller has confirmed what the sheet shows. Without a done button a tap beside it does that.
    bool dismissedByButton() const { return dismissedByButton_; }

    const std::shared_ptr<UIView> &actionView() const;
    void setActionView(const std::shared_ptr<UIView> &view);
    const std::shared_ptr<UILabel> &titleLabel() const;
    // Animated, the title comes in from the left.
    void setTitle(const QString &title, bool animated);
    QString dismissButtonTitle() const;
    void setDismissButtonTitle(const QString &title);
    bool showDismissButton() const { return showDismissButton_; }
    void setShowDismissButton(bool shows);

    const std::shared_ptr<RZContainerActionView> &containerActionView() const { return containerActionView_; }
    const std::shared_ptr<PopoverBackdrop> &dimView() const { return dimView_; }

private:
    void dismissByTraveller(bool isConfirmed);

    const DismissalHandler dismissalHandler_;
    const std::shared_ptr<RZContainerActionView> containerActionView_;
    const std::shared_ptr<PopoverBackdrop> dimView_;
    int showings_ = 0;
    bool showDismissButton_ = true;
    bool dismissedByButton_ = false;
    bool beingPresented_ = false;
};
