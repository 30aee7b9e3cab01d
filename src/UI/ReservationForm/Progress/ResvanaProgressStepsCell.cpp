/*
 * Fills a table cell's content view with a row of three translated steps. Steps count from 0, so
 * selecting 1 highlights the second title. The cell shows no selection, as it only informs.
 */
#include "UI/ReservationForm/Progress/ResvanaProgressStepsCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"

ResvanaProgressStepsCell::ResvanaProgressStepsCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier)
{
    const QStringList steps{translatedStringForTag("ios_bp_1_select_room"),
                            translatedStringForTag("ios_bp_2_your_details"), translatedStringForTag("ios_bp_3_done")};
    progressStepsView_ = std::make_shared<ProgressStepsView>(bounds(), steps);
    progressStepsView_->setSelectedStep(1);
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    addFillingSubview(*contentView(), progressStepsView_);
}
