#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Avatars/RZUserProfileAvatar.h"
#include "UI/Navigation/SharedScreen.h"

class UIButton;

// The tablet's account hub, in a popover: the account, the user's collections and customer care. A row is only listed
// if its route has a provider.
class RZMyResvanaViewController : public UIViewController,
                                  public UITableViewDataSource,
                                  public UITableViewDelegate,
                                  public SharedScreen
{
public:
    RZMyResvanaViewController();
    ~RZMyResvanaViewController() override;

    // Opens the profile or, while signed out, the sign-in screen.
    void showAccount();

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void languageDidChange() override { reload(); }

private:
    struct Row
    {
        std::function<std::shared_ptr<UITableViewCell>()> makeCell;
        std::function<void()> open;
    };
    struct Section
    {
        TranslationTag title;
        std::vector<Row> rows;
    };

    Section accountSection();
    Section collectionsSection();
    Section customerCareSection();
    std::shared_ptr<UITableViewCell> makeAccountCell();
    std::shared_ptr<UITableViewCell> makeReservationsCell();

    void reload();
    void accountChanged();
    void createNewAccount();
    const Row &rowAt(const IndexPath &path) const;

    int numberOfSectionsInTableView(UITableView &) override { return int(sections_.size()); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    QString tableViewTitleForHeaderInSection(UITableView &, int section) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

    std::vector<Section> sections_;
    const std::shared_ptr<UITableView> tableView_;
    const std::shared_ptr<UIButton> footerButton_;
    std::shared_ptr<UIView> footer_;
    RZUserProfileAvatar avatar_;
    bool wasSignedIn_ = false;
    // The profile or the sign-in screen is open above this one, and closes when the account changes.
    bool showsAccount_ = false;
    Subscriptions changes_;
};
