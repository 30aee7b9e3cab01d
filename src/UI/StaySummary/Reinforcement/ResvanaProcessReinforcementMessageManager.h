#pragma once

#include "UI/StaySummary/Reinforcement/ResvanaProcessReinforcementMessagesFooterView.h"

class Resvana;

// The sender is the manager. Ask it for new footers.
inline const QString ResvanaProcessReinforcementMessageManagerViewsChangedNotification =
    QStringLiteral("ResvanaProcessReinforcementMessageManagerViewsChangedNotification");

// Chooses the reassuring messages for the selected rooms. Each call builds new views.
class ResvanaProcessReinforcementMessageManager : public Object
{
public:
    using Views = std::vector<std::shared_ptr<UIView>>;
    using Footer = ResvanaProcessReinforcementMessagesFooterView;

    explicit ResvanaProcessReinforcementMessageManager(std::shared_ptr<const Resvana> stay);

    // Payment at the property, then the most important of the other messages.
    Views currentReinforcementViews() const;
    // The second most important message, or the only one.
    Views additionalReinforcementViews() const;

    std::shared_ptr<Footer> currentReinforcementFooterView() const
    {
        return std::make_shared<Footer>(currentReinforcementViews());
    }
    std::shared_ptr<Footer> additionalReinforcementFooterView() const
    {
        return std::make_shared<Footer>(additionalReinforcementViews());
    }

private:
    Views viewsByImportance() const;
    std::shared_ptr<UIView> lumaroView() const;
    std::shared_ptr<UIView> lastRoomView() const;

    const std::shared_ptr<const Resvana> stay_;
    Subscription roomChanges_;
};
