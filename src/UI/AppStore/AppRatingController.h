#pragma once

#include "Platform/Foundation/Object.h"
#include "UI/Navigation/AppRating.h"

class UIAlertController;

// Counts sessions and, after some of them, asks for a rating in the application store.
class AppRatingController : public Object, public AppRating
{
public:
    enum class Event { Session, UserInitiated };

    void userDidSignificantEvent(Event event);
    void dismissAlertView();

    bool isAvailable() const override;
    void showRatingPromptIfNeeded() override;
    void forceRating() override;
    void muteRating() override;

private:
    bool canShowPrompt() const;
    void didRespondToRating(int button);

    Event lastAppRatingEvent_ = Event::Session;
    std::shared_ptr<UIAlertController> alertView_; // null unless it is shown
};
