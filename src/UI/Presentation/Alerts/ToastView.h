/*
 * Declares the view behind showToastMessage(), which manages its own timeout and removal.
 */
#pragma once

#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Views/UIView.h"
#include "UI/Presentation/Alerts/ToastMessage.h"

class UILabel;

// A pill-shaped toast.
class ToastView : public UIView
{
public:
    explicit ToastView(const ToastMessage &toast);

    void showIn(UIView &host);
    void hide();

    void layoutSubviews() override;

private:
    void tapped();
    void scheduleDismissal();

    const ToastMessage toast_;
    const std::shared_ptr<UILabel> textLabel_;
    // Never both active, as they place the toast on opposite sides of the same edge.
    LayoutConstraints hiddenConstraints_, shownConstraints_;
    Subscription hideTimer_;
    // Hides a toast that belongs to the ended session.
    const Subscription sessionEnd_ = AccountSession::onEnd([this](auto) { hide(); });
    // Never reset, so an instance is meant for one showing.
    bool isHiding_ = false;
};
