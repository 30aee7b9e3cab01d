#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class Hotel;
class RZProfileFaceWithMatchView;
class TagListView;
struct RZUserProfile;

// The match score beside the user's picture, and a tag for each preference. Collapsed, it shows two lines of tags.
// It shows one account's preferences, so its owner removes it when the account changes.
class RKCMatchForYouCell : public UITableViewCell
{
public:
    RKCMatchForYouCell(const Hotel &hotel, const RZUserProfile &user);

    // Does nothing if all tags are visible anyway. The table has to ask for the height again.
    void toggleSize();
    double heightForWidth(double width) const;

    QSizeF sizeThatFits(const QSizeF &size) const override { return {size.width(), heightForWidth(size.width())}; }
    void layoutSubviews() override;

private:
    double naturalTagsHeight(double width) const;
    double visibleTagsHeight(double width) const;
    bool overflows(double width) const;

    const std::shared_ptr<RZProfileFaceWithMatchView> viewPercentage_;
    const std::shared_ptr<UILabel> labelMatchPercentage_, labelExplanation_, labelShowAll_;
    const std::shared_ptr<TagListView> tagViewFacilities_;
    bool expanded_ = false;
};
