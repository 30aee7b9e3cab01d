/*
 * Declares a sectioned list of countries and the delegate that hears of the user's choice. The
 * owner sets names, default country and delegate before the list appears. The table callbacks then
 * read the sections, while typed keys move the mark.
 */
#pragma once

#include "Core/Localization/AlphabeticOrder.h"
#include "Core/Support/CountryCode.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"
#include "Platform/TextInput/Pickers/TypeAhead.h"

class CountriesTableViewController;

class CountriesTableViewControllerDelegate
{
public:
    virtual ~CountriesTableViewControllerDelegate() = default;
    // Called when the user selects a row, not when typing or the default country marks one. The
    // receiver closes the list if it should go.
    virtual void countriesTableVCSelectedCountry(CountriesTableViewController &list, const CountryCode &country) = 0;
};

// An indexed list of country names. It doesn't close itself. Typing marks a name.
class CountriesTableViewController : public UITableViewController
{
public:
    CountriesTableViewController();

    void setCountries(const QStringList &names);
    // Compared with the listed names as a whole each time the view is about to appear. A later
    // change waits for the next appearance.
    void setDefaultCountry(const QString &name) { defaultCountry_ = name; }
    void setDelegate(Weak<CountriesTableViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }

    // Empty if no row is marked.
    CountryCode markedCountry();
    // Receives the keys that don't type a name, and returns whether it has used them.
    std::function<bool(const QKeyEvent &)> otherKeyPressed;

    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewDidLayoutSubviews() override;
    // Needed for the list to take the keyboard when DetailPopover gives it the focus.
    bool canBecomeFirstResponder() const override { return true; }
    bool keyPressed(const QKeyEvent &event) override;

private:
    int numberOfSectionsInTableView(UITableView &) override { return int(countriesBySection_.size()); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    QString tableViewTitleForHeaderInSection(UITableView &, int section) override;
    QStringList sectionIndexTitlesForTableView(UITableView &) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;

    const QString &nameAt(const IndexPath &path) const
    {
        // The path must be a row of the current sections. Paths from before a call of
        // setCountries() may no longer fit.
        return countriesBySection_[size_t(path.section)].names[path.row];
    }
    // Leaves the present mark in place if no name matches.
    void markFirstCountry(const std::function<bool(const QString &)> &matches);
    void announceMarkedCountry();

    std::vector<AlphabeticSection> countriesBySection_;
    QString defaultCountry_;
    // Weak, because the owner holds the list and the two would otherwise keep each other alive.
    Weak<CountriesTableViewControllerDelegate> delegate_;
    TypeAhead typeAhead_;
    // Starts at 0, so the first real height counts as a change and centres the marked row.
    double height_ = 0; // of the table
};
