/*
 * Declares the list of test properties and the delegate that receives the chosen ID. The list is
 * also the delegate of its own text field cell, so typed IDs and tapped rows both reach the
 * receiver through choose().
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewController.h"
#include "UI/Presentation/Cells/RZTextFieldTableViewCell.h"

// The delegate interface below names the list before it is defined.
class RZTestHotelsViewController;

class RZTestHotelsViewControllerDelegate
{
public:
    virtual ~RZTestHotelsViewControllerDelegate() = default;
    // The ID is empty if the developer has cancelled.
    virtual void testHotelsViewControllerDidSelectHotelWithId(RZTestHotelsViewController &list, const QString &id) = 0;
};

// Lets a developer choose a test property, or type any property's ID. Not translated.
class RZTestHotelsViewController : public UITableViewController, public RZTextFieldTableViewCellDelegate
{
public:
    RZTestHotelsViewController();

    void setDelegate(Weak<RZTestHotelsViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }

private:
    void choose(const QString &id);
    std::shared_ptr<UITableViewCell> makeIDCell();

    int tableViewNumberOfRowsInSection(UITableView &, int) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void textFieldTableViewCellWillEndEditingWithText(RZTextFieldTableViewCell &, const QString &text) override
    {
        // The text is passed on as typed, so the receiver must expect an empty ID or one that
        // isn't a number.
        choose(text);
    }

    Weak<RZTestHotelsViewControllerDelegate> delegate_;
};
