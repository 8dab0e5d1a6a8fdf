// The tabs of the control panel for the accounts of the online service.
#pragma once

#include "online/chosen_account.h"

#include <QWidget>

class ControlPanel;

void add_account_pages(ControlPanel &panel);

QWidget *make_accounts_page(ChosenAccount &account); // chooses the default account
QWidget *make_handle_page(ChosenAccount &account);
QWidget *make_account_data_page(ChosenAccount &account);
QWidget *make_updates_page(ChosenAccount &account);
QWidget *make_address_page(ChosenAccount &account);
QWidget *make_feedback_page(ChosenAccount &account);

// Adds accounts, as many in a row as the director likes, and names each.
void add_new_accounts(QWidget *caller, const std::function<void(qint64 idx)> &added);
