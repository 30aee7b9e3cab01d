/*
 * Fills a catalogue sheet with sample card rows and payment notices. showCardControls is the entry
 * point: it opens a card for each group and adds the views in display order, leaving the rows to
 * addCardRows. The stored cards come from one helper that decodes a fixed dictionary, so the
 * samples differ only in their network. The security code row depends on the device, as a tablet
 * gets a combined control.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/Foundation/Device.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Payment/Catalogue/Pages.h"
#include "UI/Payment/Controls/CVCInfoViewController.h"
#include "UI/Payment/Controls/CreditCardDoubleDetailCellControl.h"
#include "UI/Payment/Controls/RZSecureZoneHeaderView.h"
#include "UI/Payment/Notices/RZAcceptedCreditCardsView.h"
#include "UI/Payment/Notices/RZNoCreditCardRequiredView.h"
#include "UI/Payment/Notices/ResvanaProcessCreditCardChargeInfoView.h"

// Goes through the decoder instead of setting fields, so the keys here must match those it reads.
// The result is a business card that expires in August 2034.
static std::shared_ptr<CreditCard> sampleStoredCard(CreditCardType::Network network)
{
    return CreditCard::decodeFromDictionary({{"cc_id", "1"},
                                             {"cc_type_id", qint64(network)},
                                             {"cc_is_business", true},
                                             {"last_digits", "1005"},
                                             {"cc_name", "Ada Byron"},
                                             {"cc_expire_year", 2034},
                                             {"cc_expire_month", 8}});
}

static void addCardRows(CatalogueSheet &sheet)
{
    const auto summary = std::make_shared<CreditCardLogoAndNumberCellControl>();
    summary->setCreditCard(sampleStoredCard(CreditCardType::Visa));
    summary->setDisplayMoreInformation(true);
    summary->setShowsCheckmarkWhenSelected(true);
    // Gives the checkmark enabled above a selected state to show.
    summary->setSelected(true);
    sheet.add(summary);

    if (Device::isTablet()) {
        const auto both = std::make_shared<CreditCardDoubleDetailCellControl>();
        both->setCreditCard(sampleStoredCard(CreditCardType::AmericanExpress));
        both->setAcceptsTouches(true);
        sheet.add(both, 50);
    } else {
        const auto code = std::make_shared<CreditCardCVCCodeCellControl>();
        // Rows ignore touches by default, so without this neither the field nor its help button
        // could be tried.
        code->setAcceptsTouches(true);
        // The block holds the sheet by reference, hence the guard on that same sheet.
        code->whatsThisTappedBlock = guarded(&sheet, [&sheet](UIView &) {
            // Null means no card type, so the screen explains the code on the back of the card.
            sheet.presentViewController(std::make_shared<CVCInfoViewController>(nullptr), true);
        });
        sheet.add(code);
    }
}

void showCardControls(CatalogueSheet &sheet)
{
    sheet.card("Rows");
    sheet.add(std::make_shared<RZSecureZoneHeaderView>());
    addCardRows(sheet);

    sheet.card("Notices");
    sheet.add(ResvanaProcessCreditCardChargeInfoView::guaranteeResvanaView());
    sheet.add(ResvanaProcessCreditCardChargeInfoView::guaranteeResvanaViewAndNoDepositRequiredView());
    // Only the name is filled in for this sample.
    Hotel hotel;
    hotel.name = "Rose & Crown";
    const auto noCard = std::make_shared<RZNoCreditCardRequiredView>(hotel);
    noCard->useGreenBackground(false);
    sheet.add(noCard);
    sheet.add(std::make_shared<RZAcceptedCreditCardsView>(CreditCardType::all()), 160);
}
