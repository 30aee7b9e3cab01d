/*
 * Checks five combinations of the transfer flag and the two experiments, on a phone and on a
 * tablet, for whether the payment schedule is shown as payment details.
 */
#include "Core/DataModel/Reservation/StayUnderTest.h"
#include "Core/Reserving/PaymentScheduleDisplay.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Device.h"

using PaymentScheduleDisplayTests = StayUnderTest;

TEST_F(PaymentScheduleDisplayTests, ShowsDetailsByExperimentOrForTransfers)
{
    // The experiment for transfers matters only where the property uses them: {false, 1, 0} shows
    // nothing, {true, 1, 0} shows the details. The phone form shows them for a transfer even with
    // both experiments at 0.
    const struct
    {
        bool usesTransfer;
        int clarifiesTransfers, clarifiesAll;
        bool showsDetails, showsDetailsInPhoneForm;
    } cases[] = {
        {false, 0, 0, false, false}, {false, 1, 0, false, false}, {false, 0, 1, true, true},
        {true, 0, 0, false, true},   {true, 1, 0, true, true},
    };
    for (const bool isTablet : {false, true}) {
        Device::setTablet(isTablet);
        // Each device has experiments of its own, told apart by the end of their names.
        const QString device = isTablet ? "ipad" : "iphone";
        for (const auto &expected : cases) {
            SCOPED_TRACE(&expected - cases);
            const ExperimentVariant transfers("payment_transfer_by_resvana_clarity_p2_" + device,
                                              expected.clarifiesTransfers);
            const ExperimentVariant all("rmp_properties_payment_schedule_clarity_" + device, expected.clarifiesAll);
            stay->hotel()->usesTransferByResvana = expected.usesTransfer;
            EXPECT_EQ(mustShowPaymentScheduleAsPaymentDetails(*stay->hotel()), expected.showsDetails);
            // The last column is about the phone form, so it is not checked on a tablet.
            if (!isTablet)
                EXPECT_EQ(mustShowPaymentDetailsInPhoneForm(*stay), expected.showsDetailsInPhoneForm);
        }
    }
}
