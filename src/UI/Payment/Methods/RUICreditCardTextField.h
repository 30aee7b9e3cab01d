#pragma once

#include "Platform/TextInput/UITextField.h"

// A field on a card's face. It reports a backspace that leaves it empty, also if it was empty before.
class RUICreditCardTextField : public UITextField
{
public:
    RUICreditCardTextField(const QString &name, const QString &placeholder, int maximumLength);

    int maximumLength() const { return maximumLength_; }
    bool isFull() const { return text().size() >= maximumLength_; }
    std::function<void()> didDeleteToEmpty;

    void deleteBackward() override;

private:
    const int maximumLength_;
};
