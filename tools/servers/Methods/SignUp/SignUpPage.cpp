/*
 * Shows the sign-up form and handles what it submits, both at one address. A POST runs
 * createAccount(), whose result is a phrase tag: it selects the text of the page and also decides
 * whether the form is shown again.
 */
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Pages/WebPage.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

namespace {

QString signUpForm(const QString &language, const QString &email)
{
    const auto label = [&](const char *tag, const char *field) {
        return QString("<p><label for=\"%1\">%2</label><br>").arg(field, phrase(tag, language).toHtmlEscaped());
    };
    // The form posts back to the same page with the language in the URL, so the outcome appears in
    // the language of the form.
    return "<form method=\"post\" action=\"/login.html?lang=" + language.toHtmlEscaped() + "\">"
        + label("sign_up_email", "email") + "<input id=\"email\" name=\"email\" type=\"email\" value=\""
        + email.toHtmlEscaped() + "\">" + label("sign_up_password", "password")
        + "<input id=\"password\" name=\"password\" type=\"password\">" + "<p><input type=\"submit\" value=\""
        + phrase("sign_up_submit", language).toHtmlEscaped() + "\"></form>";
}

// Returns the phrase that tells the outcome.
const char *createAccount(const ServerCall &form, World &world)
{
    // Trimmed before the lookup, so that spaces around an address can't make a second account for
    // it.
    const QString email = form.text("email").trimmed();
    if (!isEmailAddress(email) || form.text("password").isEmpty())
        return "sign_up_incomplete";
    Accounts accounts(world);
    if (accounts.findByEmail(email))
        return "sign_up_taken";
    Account account = Account::withEmail(email);
    account.setPassword(form.text("password"));
    accounts.save(account);
    return "sign_up_done";
}

} // namespace

// "/login.html?lang=<language>": a form that creates an account.
static ServerReply serveSignUpPage(const ServerRequest &request, const ServerCall &call, World &world)
{
    const QString language = call.text("lang");
    // As a QByteArrayView, the tag is compared by its characters below; plain pointers would be
    // compared by address.
    const QByteArrayView outcome = request.isPost ? createAccount(call, world) : "sign_up_text";
    // After a refusal the form keeps the typed email, while the password has to be entered again.
    return webPage(phrase("sign_up_title", language), phrase(QString::fromLatin1(outcome), language),
                   outcome == "sign_up_done" ? QString() : signUpForm(language, call.text("email")));
}
SERVER_PATH("login", serveSignUpPage);
