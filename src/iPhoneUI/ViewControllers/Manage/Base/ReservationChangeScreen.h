#pragma once

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Managing/RZRemoteResvanaManager.h"
#include "Core/Support/LoadingToken.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"
#include "UI/DesignSystem/Buttons/RZFlatButton.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "iPhoneUI/ViewControllers/Manage/Base/RZDescriptionView.h"
#include "iPhoneUI/ViewControllers/Manage/Base/RZManageResvanaChangeCell.h"
#include "iPhoneUI/ViewControllers/Manage/Base/RZRoomSectionCell.h"

class RZModalActionViewPresenter;

// The common form of the screens that change a reservation: an explanation, a few rows and one button.
class ReservationChangeScreen : public UITableViewController
{
public:
    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void languageDidChange() override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

    // Closes this screen and those above it, and no other.
    void leave(bool animated = true);

protected:
    struct Row
    {
        std::shared_ptr<UITableViewCell> cell;
        std::function<void()> action = {}; // a row without one can't be selected
    };
    struct Section
    {
        std::shared_ptr<UIView> header;
        std::vector<Row> rows;
    };

    struct Explanation
    {
        QString text, boldPart = {};
    };

    explicit ReservationChangeScreen(std::optional<TranslationTag> title, QString analyticsName = {});

    // These are asked for again when the language changes.
    virtual std::vector<Section> makeSections() { return {}; }
    void reloadRows();
    // For sections that have grown at the end. Keeps the other rows, so that a tap on one isn't lost, unless a section
    // has become shorter.
    void showAppendedRows();

    void setExplanation(std::function<Explanation()> explain);
    void setExplanation(TranslationTag text);
    // What has become of the change. Screen readers speak it too.
    void showOutcome(std::function<Explanation()> explain);
    void showMainButton(TranslationTag title, std::function<void()> action,
                        const QColor &color = resvanaBrightBlueColor());
    void hideMainButton();
    RZFlatButton &mainButton() const { return *mainButton_; }
    void addCancelNavbarButton();
    void addDoneNavbarButton(std::function<void()> action);

    // `action` is left as the last one for a crash report.
    void push(const std::shared_ptr<UIViewController> &screen, const QString &action);
    // Closes the screens above this one.
    void returnHere();
    void showPickerSheet(const QString &title, const std::shared_ptr<UIView> &picker,
                         std::function<void(bool isConfirmed)> dismissed = {});
    void dismissPickerSheet(bool animated);
    // For a price that has risen since it was confirmed, returns to this screen, where it can be looked up again.
    void showChangeFailed(const Error &error, TranslationTagArgument priceHasRisen);
    void showLoading(TranslationTagArgument message);
    void hideLoading();
    // Asks the server what is possible now. Shows the loading sheet if that takes long.
    void loadChangeInfo(RZRemoteResvanaManager &manager,
                        std::function<void(const ReservationChangeInfo &, const Error &)> completion);

private:
    int numberOfSectionsInTableView(UITableView &) override { return int(sections_.size()); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int section) override;
    double tableViewHeightForHeaderInSection(UITableView &, int section) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    const Row &rowAt(const IndexPath &path) const;

    const QString analyticsName_;
    const std::shared_ptr<RZDescriptionView> explanation_;
    std::function<Explanation()> explain_;
    const std::shared_ptr<RZFlatButton> mainButton_;
    std::function<void()> mainAction_;
    std::vector<Section> sections_;
    std::shared_ptr<RZModalActionViewPresenter> pickerSheet_;
    LoadingToken loading_;
    Subscription loadingDelay_;
};

// "We couldn't make this change", for a change or request that failed.
void showChangeFailedAlert();
// For a request that the property may have received all the same. Returns false after any other failure.
bool showUnconfirmedRequestAlert(const Error &error);
