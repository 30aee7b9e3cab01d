#pragma once

#include "Platform/Controls/UILabel.h"

// A label whose text can be copied: a tap or a long press opens the edit menu.
class CopyLabel : public UILabel
{
public:
    explicit CopyLabel(const QRectF &frame = {}, bool shouldAllowTextSelection = true,
                       const QString &analyticsLabel = QStringLiteral("Undefined"));

    bool allowsTextSelection() const { return allowsTextSelection_; }
    // False disables all gestures on the label, including those added by other code.
    void setAllowsTextSelection(bool allows);
    void setAnalyticsLabel(const QString &label) { analyticsLabel_ = label; }

    // Called after the menu opens.
    void setTapHandler(std::function<void()> handler) { tapHandler_ = std::move(handler); }
    void setLongTapHandler(std::function<void()> handler) { longTapHandler_ = std::move(handler); }
    // Replaces the default copy action.
    void setCopyAction(std::function<void(const CopyLabel &)> action) { copyAction_ = std::move(action); }

    bool canBecomeFirstResponder() const override { return true; }
    bool canPerformAction(UIEditAction action) const override { return action == UIEditAction::Copy; }
    void copy() override;

private:
    void attachTapHandler();
    void handleTaps(const std::function<void()> &handler, const QString &event);
    void trackEvent(const QString &action) const;

    QString analyticsLabel_;
    std::function<void()> tapHandler_, longTapHandler_;
    std::function<void(const CopyLabel &)> copyAction_;
    Subscription menuHides_;
    bool allowsTextSelection_ = false;
};
