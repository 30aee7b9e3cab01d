#pragma once

#include "Platform/Scrolling/Tables/UITableViewDelegate.h"
#include "UI/ProfileFields/Cells/RZUserProfileFieldCell.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/RZUserProfileViewControllerPresenter.h"

class RZComposedDataSource;
class RZDataSource;
class RZDefaultDataSourceDelegate;
class RZExpandedTableView;
class RZUserProfileData;
class RZUserProfileDataSource;

// The personal details of the profile, as a table that is as tall as its rows. Embed it in a scroll view; the owner
// saves the editor's changes.
class RZMyDetailsViewController : public UIViewController, public UITableViewDelegate
{
public:
    RZMyDetailsViewController();

    void setProfileDataProvider(const std::shared_ptr<RZUserProfileData> &editor);
    // Adds a button that signs out. Null removes it.
    void setLogoutBlock(std::function<void()> block);
    // Sections above the profile's. Null removes them.
    const std::shared_ptr<RZDataSource> &extraDataSource() const { return extraDataSource_; }
    void setExtraDataSource(const std::shared_ptr<RZDataSource> &source);
    // Removes the space above the first section.
    void setTrimFirstSectionHeader(bool trims);

    void endEditing();
    // The title of the field that edits a property of the profile; empty if none is shown.
    QString titleForKeyPath(const QString &key) const;

    void viewDidLoad() override;
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

private:
    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    double tableViewHeightForHeaderInSection(UITableView &table, int section) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &table, int section) override;
    void tableViewWillDisplayCell(UITableView &table, UITableViewCell &cell, const IndexPath &path) override;
    void tableViewWillDisplayHeaderView(UITableView &table, UIView &header, int section) override;
    void tableViewWillDisplayFooterView(UITableView &table, UIView &footer, int section) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

    const std::shared_ptr<RZComposedDataSource> dataSource_;
    const std::shared_ptr<RZUserProfileDataSource> profileDataSource_;
    const std::shared_ptr<RZUserProfileViewControllerPresenter> presenter_;
    std::shared_ptr<RZDataSource> extraDataSource_;
    std::shared_ptr<RZExpandedTableView> profileTable_;
    std::shared_ptr<RZDefaultDataSourceDelegate> dataSourceDelegate_;
    bool trimFirstSectionHeader_ = false;
};
