/*
 * Fills a table whose first row stands for the whole set of options, while the rows below it stand
 * for one option each. A tap changes preferences_ and reloads the table, which reads the
 * checkmarks back from preferences_. The choice stays inside this screen until finishSelecting
 * hands it to didFinish_.
 */
#include "iPhoneUI/ViewControllers/Guides/Map/Filter/RZGuideMapAnnotationPreferencesController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

RZGuideMapAnnotationPreferencesController::RZGuideMapAnnotationPreferencesController(const GuideMapKinds &options,
                                                                                     const GuideMapKinds &preferences,
                                                                                     DidFinish didFinish)
    : UITableViewController(UITableViewStyle::Grouped), options_(options), preferences_(preferences),
      didFinish_(std::move(didFinish))
{
    showTranslation(*this, "ios_explorer_maps_filter");
    navigationItem(*this).setRightBarButtonItem(
        barButton("ios_explorer_attractions_apply", [this] { finishSelecting(); }, UIBarButtonItemStyle::Done));
}

QString RZGuideMapAnnotationPreferencesController::tableViewTitleForHeaderInSection(UITableView &, int)
{
    return translatedStringForTag("ios_explorer_restaurants_show");
}

std::shared_ptr<UITableViewCell>
RZGuideMapAnnotationPreferencesController::tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path)
{
    const bool isAll = path.row == 0;
    // The first row has a checkmark when the two sets are equal. With four options and three
    // chosen it has none; choosing the fourth marks it too.
    const bool isChosen = isAll ? preferences_ == options_ : preferences_.contains(optionInRow(path.row));
    const auto cell = std::make_shared<UITableViewCell>();
    cell->textLabel()->setText(
        translatedStringForTag(isAll ? "ios_explorer_maps_filter_all"_tag : titleOfMapKind(optionInRow(path.row))));
    cell->setAccessoryType(isChosen ? UITableViewCellAccessoryType::Checkmark : UITableViewCellAccessoryType::None);
    return cell;
}

void RZGuideMapAnnotationPreferencesController::tableViewDidSelectRowAtIndexPath(UITableView &table,
                                                                                 const IndexPath &path)
{
    // The first row switches between everything and nothing: a partial choice becomes complete,
    // and a complete one becomes empty. For the other rows, erase returns 0 if the option wasn't
    // chosen, and it is then inserted.
    if (path.row == 0)
        preferences_ = preferences_ == options_ ? GuideMapKinds() : options_;
    else if (const GuideMapKind option = optionInRow(path.row); !preferences_.erase(option))
        preferences_.insert(option);
    // A tap on one row can also change the checkmark of the first row, and a tap on the first row
    // can change the others, so the whole table is reloaded.
    table.reloadData();
}

void RZGuideMapAnnotationPreferencesController::finishSelecting()
{
    // An empty choice is possible while choosing but can't be applied: the user gets a message,
    // the screen stays, and didFinish_ isn't called.
    if (preferences_.empty())
        showMessage(translatedStringForTag("ios_explorer_select_at_least_one_item"),
                    translatedStringForTag("ios_explorer_select_filter"));
    else
        didFinish_(preferences_);
}
