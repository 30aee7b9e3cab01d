#pragma once

#include "UI/Presentation/Loading/RZLoadingSheet.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/RZUserProfileViewControllerPresenter.h"

class RZDefaultDataSourceDelegate;
class RZUserProfileData;
class RZUserProfileDataSource;
class UIBarButtonItem;
class UITableView;

// Edits the signed-in user's profile, which is saved with a button. Unsaved changes stay in the editor.
class RZEditProfileViewController : public UIViewController
{
public:
    RZEditProfileViewController();

    // Without one, the screen reloads the profile when it appears, and edits that.
    void setProfileDataProvider(const std::shared_ptr<RZUserProfileData> &editor);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

private:
    void downloadUserProfileData();
    void saveUserProfileData();
    bool isLeaving() const;

    const std::shared_ptr<RZUserProfileDataSource> dataSource_;
    const std::shared_ptr<RZUserProfileViewControllerPresenter> presenter_;
    const std::shared_ptr<UIBarButtonItem> saveButtonItem_;
    std::shared_ptr<UITableView> profileTable_;
    std::shared_ptr<RZDefaultDataSourceDelegate> dataSourceDelegate_;
    std::shared_ptr<RZUserProfileData> editor_;
    std::unique_ptr<RZLoadingSheet> loading_;
    bool wasSaved_ = false;
    Subscription loadingDelay_, contentSizeChanges_, keyboardInset_;
};
