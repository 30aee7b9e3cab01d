/*
 * Asks for the purpose of the trip, with a disclaimer below it where one applies. A change in the
 * cell goes into the reservation first and then renews the disclaimer's text, which is worked out
 * from the reservation.
 */
#include "iPadUI/Reserving/Sections/RZPurposeOfTripDataSource.h"

#include "Core/Reserving/Form/FormOptions.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ReservationForm/Cells/PurposeOfTheTripTableViewCell.h"
#include "iPadUI/Reserving/Editable/FormRows.h"
#include "iPadUI/Reserving/Editable/FormTextCell.h"

RZPurposeOfTripDataSource::RZPurposeOfTripDataSource(std::shared_ptr<Resvana> stay)
    : RZEditableDetailsDataSource(std::move(stay)), cell_(std::make_shared<PurposeOfTheTripTableViewCell>()),
      disclaimerCell_(std::make_shared<FormTextCell>(QString()))
{
    disclaimerCell_->label().setFont(resvanaBodyLight());
    cell_->setSelectionStyle(UITableViewCellSelectionStyle::None);
    cell_->setChangeBlock(guarded(this, [this](PurposeOfTheTripTableViewCell &cell) {
        resvana()->setTravelPurpose(cell.travelPurpose());
        updateDisclaimerTitle();
    }));
}

void RZPurposeOfTripDataSource::loadContent()
{
    cell_->setTravelPurpose(resvana()->searchOptions()->travelPurpose());
    Section rows{rowWithCell(cell_)};
    // An empty disclaimer gets no row. This is decided at loading; a later change of purpose
    // replaces the text but leaves the rows as they are.
    if (!travelPurposeDisclaimerTitle(*resvana()).isEmpty())
        rows.push_back(rowWithCell(disclaimerCell_));
    setSections({rows});
    updateDisclaimerTitle();
}

void RZPurposeOfTripDataSource::updateDisclaimerTitle()
{
    disclaimerCell_->label().setText(travelPurposeDisclaimerTitle(*resvana()));
}
