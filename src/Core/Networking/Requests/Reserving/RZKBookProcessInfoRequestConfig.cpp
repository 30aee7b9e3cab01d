#include "Core/Networking/Requests/Reserving/RZKBookProcessInfoRequestConfig.h"

const Fields &RZKBookProcessInfoRequestConfig::fields() const
{
    using Self = RZKBookProcessInfoRequestConfig;
    static const Fields table = RZKRequestConfig1::fields().with({
        field("begin_date", &Self::beginDate),
        field("end_date", &Self::endDate),
        field("hotel_id", &Self::hotelId),
        field("block_id", &Self::blockId),
        field("block_qty", &Self::blockQty),
        field("incremental_prices", &Self::incrementalPrices),
        field("app_supports_nr_payment_schedule", &Self::appSupportsNrPaymentSchedule),
        field("bb_rewards_partner_id", &Self::bbRewardsPartnerId),
        field("currency_code", &Self::currencyCode),
        field("include_price_and_breakdown", &Self::includePriceAndBreakdown),
        field("show_test", &Self::showTest),
        field("use_direct_payment", &Self::useDirectPayment),
    });
    return table;
}
