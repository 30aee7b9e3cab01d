/*
 * A screen that is its own table's data source and delegate, and draws the table from one vector,
 * sectionsInfo_. A section's number is its index in that vector, so titles, cells, heights and
 * taps can be resolved from the same entry. The work behind the profile's actions is left to a
 * ProfileActions member, and the header, the description and the logout button are views kept
 * beside the table.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Avatars/RZUserProfileAvatar.h"
#include "UI/Navigation/SharedScreen.h"
#include "iPhoneUI/ViewControllers/Profile/ProfileActions.h"

class RUIButton;
class RZLumaroProfileDescriptionView;
class RZUserProfileHeaderView;

// The tablet's profile: who is signed in, and how they can be reached. It is edited in a screen of its own.
class ProfileViewController : public UIViewController,
                              public UITableViewDataSource,
                              public UITableViewDelegate,
                              public SharedScreen
{
public:
    explicit ProfileViewController(const Weak<RZUserProfileSignoutDelegate> &delegate);

    // Only passes the flag on to actions_; the screen keeps no copy of its own.
    void setDisableSearchFromLumaroIntroduction(bool disable)
    {
        actions_.setDisableSearchFromLumaroIntroduction(disable);
    }

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void languageDidChange() override;

    // Read from the vector at each call, so a table laid out for an older count has to be reloaded
    // after sectionsInfo_ changes.
    int numberOfSectionsInTableView(UITableView &) override { return int(sectionsInfo_.size()); }
    // With one row per section, the section number of an index path is enough to find its
    // SectionInfo.
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return 1; }
    QString tableViewTitleForHeaderInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    double tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    struct SectionInfo
    {
        QString title, text;
        double rowHeight;
        // Empty by default, so a section of plain text can be made from the three values before
        // it.
        std::shared_ptr<UITableViewCell> cell = {}; // in place of the text
    };

    void updateDetailsFromProfile();
    void updateTableHeader(bool isLumaro);
    void showEditProfileOptionIfAvailable();
    void showEditProfileViewController();
    SectionInfo facebookSection(const struct RZUserProfile &profile);

    ProfileActions actions_;
    // Weak, so the screen doesn't keep the delegate alive, and it can be gone by the time it is
    // needed.
    const Weak<RZUserProfileSignoutDelegate> delegate_;
    RZUserProfileAvatar avatar_;
    std::vector<SectionInfo> sectionsInfo_;
    std::shared_ptr<RZUserProfileHeaderView> userProfileHeader_;
    std::shared_ptr<RZLumaroProfileDescriptionView> lumaroDescription_;
    std::shared_ptr<UITableView> tableView_;
    std::shared_ptr<RUIButton> logoutButton_;
    Subscription profileChanges_, facebookUserChanges_, sessionEnd_;
};
