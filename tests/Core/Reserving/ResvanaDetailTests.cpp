#include "Core/Account/RememberedFormValues.h"
#include "Core/Reserving/Fields/FieldName.h"
#include "Core/Reserving/Fields/FieldRules.h"
#include "Core/Reserving/Fields/ResvanaDetailIPad.h"

#include <gtest/gtest.h>

class ResvanaDetailTests : public testing::Test
{
protected:
    using Type = ResvanaDetailType;

    ResvanaDetailTests()
    {
        stay->creditCard = std::make_shared<CreditCard>();
        stay->creditCard->type = CreditCardType::creditCardTypeWithId(CreditCardType::Visa);
    }

    std::shared_ptr<ResvanaDetailIPad> remembered(const QString &name, Type type) const
    {
        return std::make_shared<ResvanaDetailIPad>(
            ResvanaDetailBase::Definition{.fieldName = name, .type = type, .useUserDefaults = true}, stay);
    }

    const std::shared_ptr<Resvana> stay = std::make_shared<Resvana>();
};

TEST_F(ResvanaDetailTests, ExplainsWhatIsWrongWithText)
{
    struct Case
    {
        QString name;
        Type type;
        QString text, reason;
    };
    const QString wrongPhone = "Please enter a phone number with at least 8 digits.";
    const Case cases[] = {
        {FieldName::firstName, Type::Name, " ", "Please fill in: First name"},
        {FieldName::city, Type::Name, " Y ", "This is too short: City"},
        {FieldName::city, Type::Name, "Ys", ""},
        {FieldName::email, Type::Email, "Ada@Example.ORG", ""},
        {FieldName::email, Type::Email, "ada@example", "Please check the email address."},
        {FieldName::telephone, Type::Phone, "+44 (20) 79-46", ""},
        {FieldName::telephone, Type::Phone, "123 4567", wrongPhone},
        {FieldName::cvc, Type::CVC, "123", ""},
        {FieldName::cvc, Type::CVC, "1234",
         "The security code has 3 digits. If it is refused, please check it or use another card."},
        {FieldName::country, Type::Country, "", "Please fill in: Country"},
    };
    for (const Case &test : cases) {
        ResvanaDetailIPad detail({test.name, test.type}, stay);
        detail.setText(test.text);
        EXPECT_EQ(failureReason(detail.validate()), test.reason) << qPrintable(test.text);
        EXPECT_EQ(detail.isValid(), test.reason.isEmpty()) << qPrintable(test.text);
    }
}

TEST_F(ResvanaDetailTests, OmitsZeroInParenthesesFromInternationalNumber)
{
    const std::pair<const char *, const char *> cases[] = {
        {"+43 (0) 660 123 45 67", "+436601234567"}, {"0043 (0)660 1234567", "00436601234567"},
        {"(+44)(0)20 7946 0018", "+442079460018"},  {"(0) 660 123 45 67", "06601234567"},
        {"+39 (0)6 1234 5678", "+390612345678"},
    };
    for (const auto &[typed, sent] : cases) {
        ResvanaDetailIPad detail({FieldName::telephone, Type::Phone}, stay);
        detail.setText(typed);
        EXPECT_EQ(detail.text(), sent) << typed;
    }
}

TEST_F(ResvanaDetailTests, DoesNotCheckOptionalField)
{
    ResvanaDetailIPad detail({.fieldName = FieldName::email, .type = Type::Email, .isOptional = true}, stay);
    detail.setText("ada");
    EXPECT_FALSE(detail.validate());
    EXPECT_EQ(detail.validationState(), ResvanaDetailBase::ValidationState::NotChecked);
    EXPECT_EQ(detail.titleWithOptionalMark(), "Email address (optional)");
}

TEST_F(ResvanaDetailTests, StartsFromRememberedValueUntilValuesAreForgotten)
{
    remembered(FieldName::companyVAT, Type::Name)->setText(" GB123 ");
    remembered(FieldName::country, Type::Country)->setCountryCode(CountryCode("pt"));
    EXPECT_EQ(remembered(FieldName::companyVAT, Type::Name)->text(), "GB123");
    EXPECT_EQ(remembered(FieldName::country, Type::Country)->countryCode().code(), "pt");

    forgetFormValues();
    EXPECT_EQ(remembered(FieldName::companyVAT, Type::Name)->text(), "");
}

TEST_F(ResvanaDetailTests, NeverRemembersCardDataOrRoomGuests)
{
    ResvanaDetailIPad({FieldName::cardHolder, Type::Name}, stay).setText("Ada");
    remembered(FieldName::email, Type::StayerEmail)->setText("guest@example.org");
    remembered(FieldName::cvc, Type::CVC)->setText("737");
    const auto number = remembered(FieldName::cardNumber, Type::Number);
    number->setText("4111111111111111");

    for (const QString &name : {FieldName::cardHolder, FieldName::email, FieldName::cvc, FieldName::cardNumber})
        EXPECT_EQ(rememberedFormText(name), "") << qPrintable(name);
    EXPECT_FALSE(number->debugDescription().contains("1111"));
}
