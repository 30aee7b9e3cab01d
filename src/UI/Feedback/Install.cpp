/*
 * Adds a catalogue page on which the feedback row and the feedback form can be tried. The table
 * made here is the row's delegate: it answers a yes inside the row and a no by opening the form
 * over the sheet.
 */
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Catalogue/StaticRowsTable.h"
#include "UI/Feedback/RZFeedbackTableViewCell.h"
#include "UI/Feedback/RZSendFeedbackViewController.h"
#include "UI/Navigation/FeatureRegistry.h"

namespace {

// Thanks for a yes, and asks for the reason of a no.
class UsefulnessQuestion : public StaticRowsTable, public RZFeedbackCellDelegate
{
public:
    UsefulnessQuestion(CatalogueSheet &sheet, const std::shared_ptr<RZFeedbackTableViewCell> &cell)
        : StaticRowsTable(Cells{cell}), sheet_(sheet)
    {
        cell->setDelegate(this);
    }

private:
    void feedbackCellIsUseful(RZFeedbackTableViewCell &cell, bool isUseful) override
    {
        // The empty completion leaves the blank row in the table after the thanks. The form gets
        // no feature name, so answers given here are not recorded.
        if (isUseful)
            cell.showThankYouDuration(2, {});
        else
            presentSendFeedback(sheet_, std::make_shared<RZSendFeedbackViewController>());
    }

    CatalogueSheet &sheet_;
};

} // namespace

static void showFeedback(CatalogueSheet &sheet)
{
    sheet.card("Was a feature useful?");
    sheet.add(std::make_shared<UsefulnessQuestion>(sheet, std::make_shared<RZFeedbackTableViewCell>()));
}

void installUIFeedback(FeatureRegistry &app)
{
    app.addCataloguePage({"Feedback", "Whether a feature was useful, and why not", showFeedback});
}
