/*
 * Lists country names in alphabetic sections and uses the table's own selection as the mark. The
 * default country and typed text both set the mark through markFirstCountry(), and markedCountry()
 * reads it back as a code. Marking a row chooses nothing yet: a choice reaches the owner through
 * the delegate when a row is selected by the user, or through otherKeyPressed, whose receiver can
 * ask for the marked country.
 */
#include "UI/ReservationForm/Tablet/CountriesTableViewController.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"

#include <QKeyEvent>

CountriesTableViewController::CountriesTableViewController()
{
    showTranslation(*this, "country");
    // The selection is the mark, so it has to outlast a new appearance of the view.
    setClearsSelectionOnViewWillAppear(false);
}

void CountriesTableViewController::setCountries(const QStringList &names)
{
    countriesBySection_ = alphabeticSections(names);
    tableView()->reloadData();
}

void CountriesTableViewController::viewWillAppear(bool animated)
{
    UITableViewController::viewWillAppear(animated);
    // The names and the default country must be set by now. A default that isn't listed marks
    // nothing.
    markFirstCountry([this](const QString &name) { return name == defaultCountry_; });
}

void CountriesTableViewController::viewDidAppear(bool animated)
{
    UITableViewController::viewDidAppear(animated);
    announceMarkedCountry();
}

// The popover gets its size after it has been opened.
void CountriesTableViewController::viewDidLayoutSubviews()
{
    UITableViewController::viewDidLayoutSubviews();
    const double height = tableView()->bounds().height();
    // The exchange stands before the test of the mark, so the height is recorded even when no row
    // is marked. Layout passes at an unchanged height don't scroll, which leaves the user's own
    // scrolling alone.
    if (const IndexPath marked = tableView()->indexPathForSelectedRow();
        std::exchange(height_, height) != height && marked)
        tableView()->scrollToRowAtIndexPath(marked, UITableViewScrollPosition::Middle, false);
}

void CountriesTableViewController::markFirstCountry(const std::function<bool(const QString &)> &matches)
{
    for (size_t section = 0; section < countriesBySection_.size(); ++section) {
        const QStringList &names = countriesBySection_[section].names;
        // Returning at the first match makes the order of the list decide between several names
        // that match.
        if (const auto found = std::ranges::find_if(names, matches); found != names.end())
            return tableView()->selectRowAtIndexPath({int(section), int(found - names.begin())}, false,
                                                     UITableViewScrollPosition::Middle);
    }
}

void CountriesTableViewController::announceMarkedCountry()
{
    if (const IndexPath marked = tableView()->indexPathForSelectedRow())
        announceToAccessibility(nameAt(marked));
}

CountryCode CountriesTableViewController::markedCountry()
{
    const IndexPath marked = tableView()->indexPathForSelectedRow();
    return marked ? CountryCode::withName(nameAt(marked)) : CountryCode();
}

bool CountriesTableViewController::keyPressed(const QKeyEvent &event)
{
    // The key handler may close the popover that owns this list, so the list holds on to itself
    // until the method returns.
    const auto keptAlive = weak_from_this().lock();
    // Typing comes first. A key that the type-ahead doesn't take goes to the owner, and then to
    // the base class if the owner hasn't used it.
    if (!typeAhead_.append(event))
        return (otherKeyPressed && otherKeyPressed(event)) || UITableViewController::keyPressed(event);
    markFirstCountry([this](const QString &name) { return typeAhead_.matches(name); });
    announceMarkedCountry();
    return true;
}

int CountriesTableViewController::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    return int(countriesBySection_[size_t(section)].names.size());
}

std::shared_ptr<UITableViewCell> CountriesTableViewController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                              const IndexPath &path)
{
    auto cell = table.dequeueReusableCellWithIdentifier("Cell");
    // The look is set once for each new cell. The text is set every time, since a reused cell
    // still has another row's name.
    if (!cell) {
        cell = std::make_shared<UITableViewCell>(UITableViewCellStyle::Default, "Cell");
        cell->textLabel()->setTextColor(resvanaNavyBlueColor());
        cell->textLabel()->setMinimumScaleFactor(0.7);
    }
    cell->textLabel()->setText(nameAt(path));
    return cell;
}

QString CountriesTableViewController::tableViewTitleForHeaderInSection(UITableView &, int section)
{
    return countriesBySection_[size_t(section)].title;
}

QStringList CountriesTableViewController::sectionIndexTitlesForTableView(UITableView &)
{
    QStringList titles;
    for (const AlphabeticSection &section : countriesBySection_)
        titles += section.title;
    return titles;
}

void CountriesTableViewController::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // The delegate may close the list during the call, as DetailPopover does.
    const auto keptAlive = weak_from_this().lock();
    if (delegate_)
        delegate_->countriesTableVCSelectedCountry(*this, CountryCode::withName(nameAt(path)));
}
