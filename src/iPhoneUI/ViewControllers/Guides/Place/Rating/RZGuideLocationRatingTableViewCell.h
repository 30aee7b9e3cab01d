#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "UI/Avatars/RZUserProfileAvatar.h"

class RZRReviewComposeAnswerView;

// Asks how the user likes a place.
class RZGuideLocationRatingTableViewCell : public UITableViewCell
{
public:
    // Greets the user, unless the name is empty.
    RZGuideLocationRatingTableViewCell(const QString &question, const QString &userName);

    // Called after the animation of the answer, from 1 for the worst to 5.
    std::function<void(int rating)> didRate;
    void reset();

private:
    std::shared_ptr<UIView> makeGreeting(const QString &userName);

    const std::shared_ptr<RZRReviewComposeAnswerView> answerView_;
    RZUserProfileAvatar avatar_;
};
