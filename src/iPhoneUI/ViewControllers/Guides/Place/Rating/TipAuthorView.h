#pragma once

#include "UI/Avatars/RZUserProfileAvatar.h"
#include "UI/Reviews/Form/RZRReviewComposeDetailsCellView.h"

// The name under which a tip is published. A phone shows the chosen one, a tablet both.
class TipAuthorView : public UIView
{
public:
    // A user without a display name stays anonymous.
    explicit TipAuthorView(const QString &displayName);

    bool isAnonymous() const { return isAnonymous_; }
    void setAnonymous(bool isAnonymous);
    // On a phone, asks for the choice between the two names.
    std::function<void()> chooseName;

private:
    using Row = RZRReviewComposeDetailsCellView;

    std::shared_ptr<Row> makeRow(Row::Type type) const;
    void show();

    const QString displayName_;
    bool isAnonymous_;
    std::shared_ptr<Row> nameRow_, anonymousRow_; // either may be null
    RZUserProfileAvatar avatar_;
    UIImage picture_;
};

QString anonymousTipAuthor();
