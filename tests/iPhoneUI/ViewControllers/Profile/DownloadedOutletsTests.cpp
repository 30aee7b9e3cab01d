/*
 * Feeds small downloaded layouts to profile views and checks that the views accept them and show
 * the right parts. The fixture supplies one fixed tree, and each test supplies the outlets that
 * tie its ids to names the owner knows. A refused layout comes back as an empty list, which is how
 * the tests recognise failure.
 */
#include "ServerDrivenViews/Layouts/SSVDownloadedLayout.h"
#include "UI/ScreensUnderTest.h"
#include "UI/ServerDrivenViews/ServerSideViews.h"
#include "iPhoneUI/ViewControllers/Profile/Headers/RZProfileAvatarView.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RZAccountFacilitiesView.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RZAccountPriceRangeView.h"
#include "iPhoneUI/ViewControllers/SignIn/Banner/RZStartupLoginBanner.h"

namespace {

class DownloadedOutletsTests : public ScreensUnderTest
{
protected:
    DownloadedOutletsTests() { provideSSVHost(); }

    // Empty if the layout is refused.
    static SSVLayout::Views connect(Object &owner, const QByteArray &outlets)
    {
        // The outlets are spliced between braces, so callers pass bare members without braces of
        // their own. The tests index the subviews in this order: label 0, image 1, connect 2,
        // disconnect 3.
        const QByteArray json = R"({"version": 1, "views": [{"class": "UIView", "id": "view", "subviews": [
                {"class": "UILabel", "id": "label"}, {"class": "UIImageView", "id": "image"},
                {"class": "RUIButton", "id": "connect"}, {"class": "RUIButton", "id": "disconnect"}],
            "constraints": [{"id": "size", "first": "view.height", "constant": 8}]}],
            "outlets": {)"
            + outlets + "}}";
        return SSVDownloadedLayout(json).instantiate({owner});
    }
};

} // namespace

TEST_F(DownloadedOutletsTests, AcceptsOutletsThatShippedLayoutsLack)
{
    const std::pair<std::shared_ptr<SSVContainerView>, QByteArray> cases[] = {
        {std::make_shared<RZStartupLoginBanner>(nullptr),
         R"("label": "label", "contentView": "view", "containerView": "view", "heightConstraint": "size",
            "centerXConstraint": "size", "boundingConstraints": ["size"], "rtlHelperTrailingConstraint": "size")"},
        {std::make_shared<RZAccountPriceRangeView>(),
         R"("tagViews": ["image"], "textLabels": ["label"], "budgetTagImageView": "image", "premiumLabel": "label")"},
        {std::make_shared<RZAccountFacilitiesView>(),
         R"("wrapperView": "view", "moreLessButton": "connect", "collectionHeightConstraint": "size",
            "wrapperHeightConstraint": "size")"},
    };
    for (const auto &[view, outlets] : cases)
        EXPECT_FALSE(connect(*view, outlets).empty()) << outlets.constData();
}

TEST_F(DownloadedOutletsTests, ShowsOneSetOfViewsForFacebook)
{
    const auto header = std::make_shared<RZProfileAvatarView>(RZProfileAvatarView::Actions());
    // The first group of the switcher holds the label and the second the image, so these two are
    // enough to tell which group is showing.
    const auto views = connect(*header, R"("titleLabel": "label", "descriptionLabel": "label",
        "signOutButton": "connect", "connectButton": "connect", "disconnectButton": "disconnect",
        "fbStatusSwitcher": [["connect", "label"], ["disconnect", "image"]], "separatorHeight": "size")");
    // Asserted rather than expected, because isShown reads views[0].
    ASSERT_EQ(views.size(), 1u);
    const auto isShown = [&](size_t subview) { return !views[0]->subviews()[subview]->isHidden(); };
    // The same header receives both users in turn, so it must also hide the group it showed
    // before.
    for (const QString id : {"", "7"}) {
        const auto profile = std::make_shared<RZUserProfile>();
        profile->facebookUserId = id;
        header->setUser(std::make_shared<RZUserProfileData>(profile));
        EXPECT_EQ(isShown(0), id.isEmpty());
        EXPECT_EQ(isShown(1), !id.isEmpty());
    }
}
