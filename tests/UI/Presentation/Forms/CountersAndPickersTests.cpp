/*
 * Checks value limits, selection and change events for steppers, wheel pickers and a radio button
 * group. Changes come either from setters or from simulated user input, because the controls treat
 * the two differently: some report or limit only one kind. Counters are read through their
 * buttons' enabled state, and pickers through a listener that records each delegate call as text.
 * Where a test looks a control up through the driver, the view has to be opened first.
 */
#include "UI/Presentation/Forms/OptionsPickerView.h"
#include "UI/Presentation/Forms/RZPickerView.h"
#include "UI/Presentation/Forms/RZPlusMinusSelectionControl.h"
#include "UI/Presentation/Forms/RZRadioButtonGroup.h"
#include "UI/Presentation/Forms/RZStepper.h"
#include "UI/Presentation/Forms/RZStepperButton.h"

#include "Support/Driver.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"

#include <gtest/gtest.h>

// Takes the base type so that both counter controls can be checked; a button's enabled state tells
// whether the control allows another step that way.
static bool canStep(const CounterControl &counter, RZStepperButtonType type)
{
    return (type == RZStepperButtonType::Plus ? counter.plusButton() : counter.minusButton())->isEnabled();
}

using enum RZStepperButtonType;

TEST(CountersAndPickersTests, AStepperKeepsItsValueWithinTheBounds)
{
    const auto stepper = std::make_shared<RZStepper>(QRectF(200, 10, 110, 30));
    stepper->setMinValue(1);
    stepper->setMaxValue(4);
    // 7 is above the maximum of 4, so 4 is stored and shown, and only the minus button stays
    // enabled.
    stepper->setValue(7);
    EXPECT_EQ(stepper->contentLabel()->text(), "4");
    EXPECT_FALSE(canStep(*stepper, Plus));
    EXPECT_TRUE(canStep(*stepper, Minus));
    stepper->setValue(0);
    EXPECT_EQ(stepper->value(), 1);
    EXPECT_FALSE(canStep(*stepper, Minus));
    // A maximum below the minimum must not drag the value under the minimum, so it remains 1.
    stepper->setMaxValue(0);
    EXPECT_EQ(stepper->value(), 1);
}

TEST(CountersAndPickersTests, OnlyStepperReportsProgrammaticChanges)
{
    const auto stepper = std::make_shared<RZStepper>();
    const auto counter = std::make_shared<RZPlusMinusSelectionControl>();
    int stepperCallbacks = 0, counterCallbacks = 0;
    stepper->on(ValueChanged, [&] { ++stepperCallbacks; });
    counter->on(ValueChanged, [&] { ++counterCallbacks; });
    stepper->setValue(2);
    counter->setValue(2);
    EXPECT_EQ(stepperCallbacks, 1);
    EXPECT_EQ(counterCallbacks, 0);
    // From here the counts differ per tap: the stepper goes from 1 to 3 callbacks, two for a
    // single tap, while the plus-minus control reports its first and only one.
    stepper->plusButton()->sendActions(TouchUpInside);
    counter->plusButton()->sendActions(TouchUpInside);
    EXPECT_EQ(stepper->value(), 3);
    EXPECT_EQ(counter->value(), 3u);
    EXPECT_EQ(stepperCallbacks, 3);
    EXPECT_EQ(counterCallbacks, 1);
}

TEST(CountersAndPickersTests, PlusMinusControlClampsOnlyUserChanges)
{
    const auto counter = std::make_shared<RZPlusMinusSelectionControl>();
    EXPECT_FALSE(canStep(*counter, Minus));
    // No maximum has been set, and one more step still fits in 64 bits, so plus must remain
    // enabled this close to the limit.
    counter->setValue(std::numeric_limits<quint64>::max() - 1);
    EXPECT_TRUE(canStep(*counter, Plus));
    counter->setMaxValue(3);
    // A value set in code may exceed the maximum: 5 is kept although the limit is 3, but plus is
    // disabled.
    counter->setValue(5);
    EXPECT_EQ(counter->value(), 5u);
    EXPECT_FALSE(canStep(*counter, Plus));

    counter->setFormatValue([](quint64 value) { return QString("%1 nights").arg(value); });
    Driver driver;
    driver.open(counter);
    const Control found = driver.find(ViewQuery(QAccessible::Slider));
    // One step down from 5 gives 4, not the maximum of 3. Since 4 is still above the limit, the
    // step up that follows changes nothing.
    found.decrease();
    EXPECT_EQ(found.value(), "4 nights");
    found.increase();
    EXPECT_EQ(found.value(), "4 nights");
    // An empty function removes the formatter, and the plain number is reported again.
    counter->setFormatValue({});
    EXPECT_EQ(found.value(), "4");
}

namespace {

// Listens to both kinds of picker; the item picker is logged as index and text, the options picker
// as the selected key.
class Listener : public Object, public RZPickerViewDelegate, public OptionPickerViewDelegate
{
public:
    void pickerViewDidSelectItem(RZPickerView &, const QString &item, int index) override
    {
        events << QString("%1 %2").arg(index).arg(item);
    }
    void optionPickerDidChange(OptionsPickerView &picker) override { events << picker.selectedOption().toString(); }
    QStringList events;
};

} // namespace

TEST(CountersAndPickersTests, PickerReportsSelectedItem)
{
    const auto listener = std::make_shared<Listener>();
    const auto picker = std::make_shared<RZPickerView>(QRectF(0, 0, 320, 216));
    EXPECT_EQ(picker->numberOfRowsInComponent(0), 0);
    picker->setItems({"Schiphol", "Rotterdam", "Eindhoven"});
    EXPECT_EQ(picker->numberOfRowsInComponent(0), 3);
    picker->setRzDelegate(listener);
    Driver driver;
    driver.open(picker);
    driver.find(ViewQuery(QAccessible::Slider)).increase();
    EXPECT_EQ(listener->events, QStringList("1 Rotterdam"));

    // Release over the last item, which is removed before the picker stops.
    UIPickerViewDelegate &wheel = *picker;
    picker->setItems({"Schiphol"});
    // Row 2 no longer exists in a list of one item, so the late call must be dropped and the
    // listener keeps only its earlier event.
    wheel.pickerViewDidSelectRow(*picker, 2, 0);
    EXPECT_EQ(listener->events.size(), 1);
}

TEST(CountersAndPickersTests, SelectsOptionByKey)
{
    const auto listener = std::make_shared<Listener>();
    const auto picker = std::make_shared<OptionsPickerView>(QRectF(0, 0, 320, 216));
    // The key is set before there are options; it must be remembered, so that row 1 is selected
    // once the options arrive.
    picker->setSelectedOption("2");
    picker->setOptions({{"1", "No smoking, please"}, {"2", "A smoking room"}});
    EXPECT_EQ(picker->selectedRowInComponent(0), 1);
    // An unknown key is stored as it is, but the wheel has no row for it and stays on row 1.
    picker->setSelectedOption("9");
    EXPECT_EQ(picker->selectedOption(), "9");
    EXPECT_EQ(picker->selectedRowInComponent(0), 1);

    Driver driver;
    driver.open(picker);
    const Control wheel = driver.find(ViewQuery(QAccessible::Slider));
    EXPECT_EQ(wheel.value(), "A smoking room");
    wheel.decrease();
    EXPECT_EQ(picker->selectedOption(), "1"); // also without a delegate
    picker->setOptionPickerDelegate(listener);
    wheel.increase();
    EXPECT_EQ(listener->events, QStringList("2"));
}

TEST(CountersAndPickersTests, OneRadioButtonIsSelectedAtATime)
{
    const auto selected = [](const RZRadioButtonGroup &group) {
        std::vector<bool> selected;
        for (const auto &button : group.buttons())
            selected.push_back(button->isSelected());
        return selected;
    };
    const auto make = [] { return std::make_shared<UIButton>(); };
    const auto first = make(), second = make(), third = make();
    auto group = std::make_shared<RZRadioButtonGroup>();
    int events = 0;
    group->on(ValueChanged, [&] { ++events; });
    group->setButtons({first, second, third});
    EXPECT_EQ(selected(*group), (std::vector{true, false, false}));
    second->sendActions(TouchUpInside);
    // Tapping the button that is already selected still raises an event, which makes 2. The
    // automatic selection of the first button raised none.
    second->sendActions(TouchUpInside);
    EXPECT_EQ(selected(*group), (std::vector{false, true, false}));
    EXPECT_EQ(group->selectedButton(), second);
    EXPECT_EQ(events, 2);

    // A button outside the group clears the selection instead of being added, and no event is
    // raised.
    group->setSelectedButton(make());
    EXPECT_EQ(selected(*group), (std::vector{false, false, false}));
    EXPECT_EQ(group->selectedButton(), nullptr);
    group->setButtons({first, second});
    third->sendActions(TouchUpInside);
    EXPECT_EQ(events, 2);
    // The buttons outlive the group, so a tap after its destruction must not reach the group's
    // handler.
    group = nullptr;
    first->sendActions(TouchUpInside);
    EXPECT_EQ(events, 2);
}
