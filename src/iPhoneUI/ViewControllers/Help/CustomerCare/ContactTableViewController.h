/*
 * Holds the contact rows in sections_ and answers the table's questions about them, while
 * makeSections() leaves their content to a subclass. Each row carries its texts, image and open
 * action as plain data, so a new page needs only a list of rows. reload() is the common entry for
 * refreshing the page.
 */
#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Controls/UIImage.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"
#include "Platform/Text/AttributedString.h"

class CSNumber;

// A table of ways to reach customer service. Subclasses describe its rows.
class ContactTableViewController : public UITableViewController
{
public:
    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    // Subclasses fill rows with strings that are already translated, so rows built earlier would
    // keep the old language without a reload.
    void languageDidChange() override { reload(); }
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

    int numberOfSectionsInTableView(UITableView &) override { return int(sections_.size()); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int section) override;
    std::shared_ptr<UIView> tableViewViewForFooterInSection(UITableView &, int section) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

protected:
    // Subclasses use designated initializers, which C++ accepts only in declaration order, so
    // reordering these fields breaks them.
    struct Row
    {
        AttributedString title;
        QString description = {};
        UIImage image = {};
        // Empty unless set, and calling an empty std::function throws std::bad_function_call.
        std::function<void()> open = {};
        bool dials = false;
    };
    struct Section
    {
        std::vector<Row> rows = {};
        AttributedString header = {}, footer = {};
    };

    ContactTableViewController(TranslationTag title, const QString &trackedName);

    // Must not be reached from this class's constructor, where no override is in place yet.
    virtual std::vector<Section> makeSections() = 0;
    // The description is the number, followed by a note.
    static Row numberRow(const QString &title, const CSNumber &number, const QString &note, const UIImage &image = {});

private:
    void reload();
    const Row &rowAt(const IndexPath &path) const;

    const QString trackedName_;
    std::vector<Section> sections_;
};
