#include "Core/Account/AccountStorage.h"
#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Reservation/StayUnderTest.h"
#include "Core/DataModel/Responses/Hotels/RZJSONCreditCard.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/RZBanker.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "Core/Reserving/ResvanaPayments.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Device.h"

class ResvanaCardTests : public StayUnderTest
{
protected:
    void chargeDirectly(qint64 type)
    {
        RZJSONCreditCard entry;
        entry.creditcard_id = int(type);
        entry.bookable = entry.is_direct_payment = true;
        stay->hotel()->ccTypesById[type] = CreditCardType::creditCardWithJSON(entry);
    }
    QList<qint64> supportedIDs() const
    {
        QList<qint64> ids;
        for (const auto &type : supportedCreditCardTypes(*stay))
            ids += type->ID();
        return ids;
    }
    bool needsCVC(qint64 type) const
    {
        return isCVCRequiredForCreditCardWithType(*stay, *CreditCardType::creditCardTypeWithId(type));
    }
};

TEST_F(ResvanaCardTests, DirectPaymentDetailsDecideTypesAndCVC)
{
    const RZDirectPaymentDetails details{false, {}, {{3, false}, {99, true}, {2, true}}};
    stay->updatePriceBreakdownResults({}, details);
    EXPECT_EQ(supportedIDs(), (QList<qint64>{1, 2, 3})) << "the property takes the payment itself";
    EXPECT_TRUE(needsCVC(1));

    chargeDirectly(2);
    EXPECT_EQ(supportedIDs(), (QList<qint64>{3, 2}));
    EXPECT_TRUE(needsCVC(2));
    EXPECT_FALSE(needsCVC(1) || needsCVC(3));
}

TEST_F(ResvanaCardTests, ExperimentHidesDirectPaymentTypesOnPhonesOnly)
{
    chargeDirectly(2);
    const ExperimentVariant variant("ios_payments_direct_payments_only_with_non_refundable_rooms_iphone", 1);
    EXPECT_EQ(supportedIDs(), (QList<qint64>{1, 3}));
    Device::setTablet(true);
    EXPECT_EQ(supportedIDs(), (QList<qint64>{1, 2, 3}));
}

TEST_F(ResvanaCardTests, CardMustLastUntilCheckout)
{
    stay->setCheckin({2026, 4, 29});
    EXPECT_TRUE(validateCreditCard(*stay));
    initializeCreditCards(*stay, true);
    EXPECT_TRUE(validateCreditCard(*stay));
    stay->creditCard->setExpireMonth(4, 2026);
    EXPECT_FALSE(validateCreditCard(*stay));
    stay->setNumberOfNights(2);
    EXPECT_TRUE(validateCreditCard(*stay));
}

TEST_F(ResvanaCardTests, StartsWithACopyOfTheNewestUsableStoredCard)
{
    const auto card = [](int id, int type, const char *status) {
        return QVariantMap{{"cc_id", id}, {"cc_type_id", type}, {"cc_status", status}, {"last_digits", "1111"}};
    };
    AccountStorage().storeCredentials("token", "ada@example.com");
    AccountStorage().storeProfile(
        {{"uid", 5},
         {"cc_details",
          QVariantList{card(1, 2, "active"), card(2, 3, "active"), card(3, 2, "expired"), card(4, 7, "active")}}});
    ASSERT_EQ(bookableStoredCreditCards(*stay).size(), 2);

    initializeCreditCards(*stay, true);
    EXPECT_EQ(stay->creditCard->storedCardId, "2");
    EXPECT_EQ(stay->creditCard->status, CreditCardStatus::Active);
    stay->creditCard->cvc = "123";
    EXPECT_EQ(RZUserProfileService::instance().userProfile()->creditCards[1]->cvc, "");

    initializeCreditCards(*stay, false);
    EXPECT_FALSE(stay->creditCard->isStoredCard());
}

TEST_F(ResvanaCardTests, CardUseMessageDependsOnCVCPaymentAndDevice)
{
    stay->hotel()->cvcRequired = false;
    EXPECT_EQ(creditcardUseMessage(*stay).split("\n\n").size(), 3);
    stay->hotel()->cvcRequired = true;
    chargeDirectly(2);
    EXPECT_EQ(creditcardUseMessage(*stay), translatedStringForTag("cc_storage_statement"));
    Device::setTablet(true);
    EXPECT_EQ(creditcardUseMessage(*stay), "");
}

class RZBankerTests : public StayUnderTest
{
protected:
    using Type = ResvanaDetailType;

    struct PlainDetail : ResvanaDetailBase
    {
        using ResvanaDetailBase::ResvanaDetailBase;
        QString text() const override { return value; }
        void setText(const QString &text) override { value = text; }
        void setOn(bool isOn) override { value = isOn ? "on" : "off"; }
        QString value;
    };

    RZBanker bankerWith(const std::vector<Type> &types) const
    {
        return {stay, types,
                [this](const auto &definition) { return std::make_shared<PlainDetail>(definition, stay); }};
    }
    static QStringList texts(const RZBanker &banker)
    {
        QStringList texts;
        for (const auto &detail : banker.resvanaDetails())
            texts += detail->text();
        return texts;
    }
};

TEST_F(RZBankerTests, InsertsAndRemovesHolderAndCVCOnce)
{
    using enum RZBanker::Change;
    stay->setBookedCount(2, twin);
    stay->bookedRoomInstanceForRoom(twin, 1)->guestName = "Ada Byron";
    RZBanker banker =
        bankerWith({Type::CardType, Type::CardNumber, Type::Name, Type::Email, Type::ExpiryDate, Type::SaveCard});
    std::vector<std::pair<RZBanker::Change, size_t>> changes;
    banker.didChangeDetails = [&](RZBanker::Change change, size_t index) { changes.emplace_back(change, index); };
    EXPECT_EQ(banker.resvanaDetails().size(), 4);
    EXPECT_TRUE(banker.CVCForSelectedCreditCard().isNull());

    for (int repetition = 0; repetition < 2; ++repetition) {
        banker.setRequiresCVC(true);
        banker.setCreditCardType(CreditCardType::creditCardTypeWithId(CreditCardType::AmericanExpress).get());
    }
    EXPECT_EQ(banker.resvanaDetails()[2]->text(), "Ada Byron");
    EXPECT_EQ(banker.CVCDetailIndex(), 4);

    banker.setCreditCardType(nullptr);
    banker.setRequiresCVC(false);
    banker.creditCardInfoRequired = false;
    banker.setRequiresCVC(true);
    EXPECT_EQ(changes, (decltype(changes){{Insertion, 3}, {Insertion, 2}, {Removal, 2}, {Removal, 3}}));
}

TEST_F(RZBankerTests, ShowsNoCVCWithoutAnExpiryField)
{
    RZBanker banker = bankerWith({Type::CardNumber});
    banker.setRequiresCVC(true);
    EXPECT_FALSE(banker.CVCDetailIndex());
}

TEST_F(RZBankerTests, FillsFieldsFromTheReservationsCard)
{
    stay->creditCard = CreditCard::decodeFromDictionary({{"last_digits", "1005"},
                                                         {"cc_type_id", 1},
                                                         {"cc_name", "Ada"},
                                                         {"cc_expire_year", 2031},
                                                         {"cc_expire_month", 4}});
    stay->creditCard->cvc = "1234";
    setSaveCC(*stay, true);
    RZBanker banker =
        bankerWith({Type::CardNumber, Type::CardType, Type::ExpiryDate, Type::SaveCard, Type::BusinessCard});
    banker.setRequiresCVC(true);
    banker.updateTextFieldsFromCurrentResvana();

    EXPECT_EQ(texts(banker), (QStringList{"1005", "American Express", "Ada", "April 2031", "1234", "on", "off"}));
    for (const auto &detail : banker.resvanaDetails())
        EXPECT_EQ(detail->useUserDefaults(), detail->type() == Type::CardType);
}
